using Viruzurive.Core.Device;
using Viruzurive.Player.Ads;

namespace Viruzurive.PlayerView.Ads;

/// <summary>
/// The network that supplies rewarded films. It reports the reward before it reports that the film has closed, and never raises an event
/// within the call that caused it. Each call names the ad unit: the network's id for a place in a game that shows its films.
/// </summary>
public interface IRewardedAdsNetwork
{
    event Action? OnAdLoadFailedEvent;
    event Action? OnAdHiddenEvent;
    event Action? OnAdFailedToDisplayEvent;
    event Action? OnRewardedAdReceivedRewardEvent;

    bool IsRewardedAdReady(string adUnitId);
    void LoadRewardedAd(string adUnitId);

    /// <param name="placement">For the network's own statistics.</param>
    void ShowRewardedAd(string adUnitId, string placement);
}

/// <summary>Keeps one film loaded, and asks again when loading failed.</summary>
public sealed class MediationAdsProvider : ListeningObject, IAdsProvider
{
    private const string RewardedAdUnitId = "9e71a2b8d06f3e4a";
    private const float SecondsUntilNextTry = 5;

    private readonly IRewardedAdsNetwork network;
    private readonly ICoroutineStarter coroutineStarter;
    private readonly string version;
    private bool released;

    public MediationAdsProvider(IRewardedAdsNetwork network, ICoroutineStarter coroutineStarter, string version)
    {
        (this.network, this.coroutineStarter, this.version) = (network, coroutineStarter, version);
        Listen(() => network.OnAdLoadFailedEvent += OnAdLoadFailedEvent, () => network.OnAdLoadFailedEvent -= OnAdLoadFailedEvent);
        Listen(() => network.OnAdHiddenEvent += OnAdHiddenEvent, () => network.OnAdHiddenEvent -= OnAdHiddenEvent);
        Listen(
            () => network.OnAdFailedToDisplayEvent += OnAdFailedToDisplayEvent,
            () => network.OnAdFailedToDisplayEvent -= OnAdFailedToDisplayEvent
        );
        Listen(
            () => network.OnRewardedAdReceivedRewardEvent += OnRewardedAdReceivedRewardEvent,
            () => network.OnRewardedAdReceivedRewardEvent -= OnRewardedAdReceivedRewardEvent
        );
    }

    public event Action? OnAdRewarded;
    public event Action? OnAdClosed;

    public bool IsReady(Placement placement) => network.IsRewardedAdReady(RewardedAdUnitId);

    public void RequestNewAds() => network.LoadRewardedAd(RewardedAdUnitId);

    public void ShowReadyAds(Placement placement) => network.ShowRewardedAd(RewardedAdUnitId, $"{placement}_{version}");

    protected override void Released() => released = true;

    private void OnAdLoadFailedEvent() => coroutineStarter.StartCoroutine(RepeatAdRequest(), null);

    private void OnAdFailedToDisplayEvent() => OnAdClosed?.Invoke();

    private void OnRewardedAdReceivedRewardEvent()
    {
        OnAdRewarded?.Invoke();
        RequestNewAds();
    }

    private void OnAdHiddenEvent()
    {
        OnAdClosed?.Invoke();
        RequestNewAds();
    }

    private IEnumerator RepeatAdRequest()
    {
        yield return Wait.Seconds(SecondsUntilNextTry);
        if (!released)
            RequestNewAds();
    }
}

using Viruzurive.Core.Device;

namespace Viruzurive.PlayerView.Ads;

/// <summary>No films of others come here: the game shows its own pictures.</summary>
/// <param name="mode">As in <see cref="InstallationSettings.trailers"/>.</param>
public sealed class TrailerNetwork(ICoroutineStarter coroutineStarter, IRandom<int> random, ITrailerViewLoader viewLoader, string mode) : IRewardedAdsNetwork
{
    private const float LoadSeconds = .2f;

    private static readonly string[] pictures = ["wren/plain", "morel/plain", "borrak/desert", "zafira/desert", "ringer/embers", "corvin/pass", "aldous/pass", "sigrun/plain", "iriam/pass", "fathom/pass"];

    private readonly KeptView<ITrailerView> window = new(viewLoader.LoadView);
    private bool isLoading;

    public event Action? OnAdLoadFailedEvent;
    public event Action? OnAdHiddenEvent;
    public event Action? OnAdFailedToDisplayEvent;
    public event Action? OnRewardedAdReceivedRewardEvent;

    public bool isRewardedAdReady { get; private set; }

    public void LoadRewardedAd()
    {
        if (isLoading || isRewardedAdReady) return;
        isLoading = true;
        coroutineStarter.StartCoroutine(Load(), null);
    }

    public void ShowRewardedAd(string placement)
    {
        bool canShow = isRewardedAdReady && mode != "broken";
        isRewardedAdReady = false;
        if (!canShow) coroutineStarter.StartCoroutine(Fail(), null);
        else window.Use(Show, missing: () => OnAdFailedToDisplayEvent?.Invoke());
    }

    private void Show(ITrailerView shown) => shown.Show($"Metagame/Loading/{pictures[random.Range(0, pictures.Length)]}/scene", watched =>
    {
        if (watched) OnRewardedAdReceivedRewardEvent?.Invoke();
        OnAdHiddenEvent?.Invoke();
    });

    private IEnumerator Load()
    {
        yield return Wait.Seconds(LoadSeconds);
        isLoading = false;
        isRewardedAdReady = mode != "none";
        if (!isRewardedAdReady) OnAdLoadFailedEvent?.Invoke();
    }

    private IEnumerator Fail()
    {
        yield return null;
        OnAdFailedToDisplayEvent?.Invoke();
    }
}

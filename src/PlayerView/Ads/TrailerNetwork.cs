/*
 * Plays the part of an advertising network with the game's own trailers. LoadRewardedAd only waits
 * a moment and sets a flag, ShowRewardedAd uses that flag up and opens the view, and the events
 * tell the caller how it went. A new load is therefore needed before each show. The mode "none"
 * makes loading fail, and "broken" lets it succeed but makes showing fail.
 */
using Viruzurive.Core.Device;

namespace Viruzurive.PlayerView.Ads;

/// <summary>The network of a game without outside advertisers: its films are trailers for places in the game itself.</summary>
/// <param name="mode">As in <see cref="InstallationSettings.trailers"/>.</param>
public sealed class TrailerNetwork(ICoroutineStarter coroutineStarter, IRandom<int> random, ITrailerViewLoader viewLoader, string mode)
    : IRewardedAdsNetwork
{
    private const float LoadSeconds = .2f;

    private readonly KeptView<ITrailerView> window = new(viewLoader.LoadView);
    private bool isLoading;
    private bool isLoaded;
    private int last = -1;

    public event Action? OnAdLoadFailedEvent;
    public event Action? OnAdHiddenEvent;
    public event Action? OnAdFailedToDisplayEvent;
    public event Action? OnRewardedAdReceivedRewardEvent;

    /// <summary>
    /// The ad unit makes no difference: one loaded state serves every id.
    /// </summary>
    public bool IsRewardedAdReady(string adUnitId) => isLoaded;

    public void LoadRewardedAd(string adUnitId)
    {
        if (isLoading || isLoaded)
            return;
        isLoading = true;
        coroutineStarter.StartCoroutine(Load(), null);
    }

    public void ShowRewardedAd(string adUnitId, string placement)
    {
        bool canShow = isLoaded && mode != "broken";
        isLoaded = false;
        if (!canShow)
            coroutineStarter.StartCoroutine(Fail(), null);
        else
            window.Use(Show, missing: () => OnAdFailedToDisplayEvent?.Invoke());
    }

    /// <summary>
    /// The reward is raised before the hiding, so a listener that closes the matter on hiding
    /// already knows of it. Hiding is reported in both cases.
    /// </summary>
    private void Show(ITrailerView shown) => shown.Show(Choose(), watched =>
        {
            if (watched)
                OnRewardedAdReceivedRewardEvent?.Invoke();
            OnAdHiddenEvent?.Invoke();
        });

    /// <summary>Any trailer but the last one: nobody laughs at a joke twice in a row.</summary>
    private Trailer Choose()
    {
        // With 12 trailers and 4 as the last, the draw covers 0 to 10. Draws from 4 up move one
        // on, so 4 becomes 5 and 10 becomes 11, and the others stay equally likely. The first draw
        // covers all 12.
        int next = random.Range(0, Trailer.all.Count - (last < 0 ? 0 : 1));
        last = last >= 0 && next >= last ? next + 1 : next;
        return Trailer.all[last];
    }

    private IEnumerator Load()
    {
        yield return Wait.Seconds(LoadSeconds);
        isLoading = false;
        isLoaded = mode != "none";
        if (!isLoaded)
            OnAdLoadFailedEvent?.Invoke();
    }

    private IEnumerator Fail()
    {
        // Yields once, so the failure is raised after ShowRewardedAd has returned to its caller.
        yield return null;
        OnAdFailedToDisplayEvent?.Invoke();
    }
}

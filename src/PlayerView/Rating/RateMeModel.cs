using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;

namespace Viruzurive.PlayerView.Rating;

public interface IRateMeModel
{
    event Action<int>? OnRatedWithLowStars;

    /// <summary>The player gave all stars, but there is no store page to open, so he stays in the game.</summary>
    event Action? OnRatedWithoutStore;

    int starsSelected { set; }
    int rateMeRewardGoldsAmount { get; }
    void Rate();
}

/// <summary>Handles a rating: all stars lead to the store's page, fewer to a review form.</summary>
public sealed class RateMeModel(IRateMeStoreLinkOpener storeLinkProvider, int rateMeRewardGoldsAmount, IPreferences preferences)
    : ObjectUnderProfiler,
        IRateMeModel
{
    public const int MostStars = 5;

    /// <summary>The key for the stars of a rating whose reward hasn't been paid yet.</summary>
    public const string StarsToReward = "rm_ss";

    public event Action<int>? OnRatedWithLowStars;
    public event Action? OnRatedWithoutStore;

    public int starsSelected { get; set; }
    public int rateMeRewardGoldsAmount { get; } = rateMeRewardGoldsAmount;

    public void Rate()
    {
        if (starsSelected < MostStars)
        {
            OnRatedWithLowStars?.Invoke(starsSelected);
            return;
        }
        storeLinkProvider.OpenLink();
        preferences.SetInt(StarsToReward, MostStars);
        if (!storeLinkProvider.leavesGame)
            OnRatedWithoutStore?.Invoke();
    }
}

public interface IRateMeStoreLinkOpener
{
    /// <summary>Whether the link has opened another program. The reward then waits for the player's return.</summary>
    bool leavesGame { get; }
    void OpenLink();
}

/// <summary>Opens the game's page in a store that has one.</summary>
public sealed class PageRateMeStoreLinkOpener(string storeLink, IUrlOpener urlOpener) : ObjectUnderProfiler, IRateMeStoreLinkOpener
{
    public bool leavesGame { get; private set; }

    public void OpenLink() => leavesGame = urlOpener.OpenUrl(storeLink);
}

public sealed class DefaultRateMeStoreLinkOpener : ObjectUnderProfiler, IRateMeStoreLinkOpener
{
    public bool leavesGame => false;

    public void OpenLink() { }
}

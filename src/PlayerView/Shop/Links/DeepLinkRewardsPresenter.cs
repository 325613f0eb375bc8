using System.Globalization;
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Player.City;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.PlayerView.Shop.Links;

/// <summary>
/// Gives a reward, once, to players who open the game by a special link. A link that came too early is tried once more at the next start.
/// </summary>
public sealed class DeepLinkRewardsPresenter(
    OpeningLink openingLink,
    IAnalyticsTracker analyticsTracker,
    IPreferences preferences,
    IUserInfoStorage userInfoStorage,
    ICityLevelProvider cityLevelProvider,
    IPacksProvider packsProvider,
    IMessageDialog messageDialog,
    IInterpreter interpreter,
    IAudioPlayer audioPlayer,
    NewsQueue news
) : ObjectUnderProfiler, IDeepLinkRewardsPresenter
{
    private const string Link = "qorv://springpack",
        PackId = "ID_SPRING_PACK",
        Remembered = "CACHED_DEEP_LINK";
    private const int LowestCityLevel = 7;

    private bool isDue =>
        (IsMeant(analyticsTracker.deferredDeepLink) || IsMeant(preferences.GetText(Remembered)) || IsMeant(openingLink.url))
        && !userInfoStorage.GetDeepLinkRewardApplied(Link)
        && cityLevelProvider.currentCityLevel >= LowestCityLevel
        && packsProvider.GetPack(PackId) is not null;

    public void CheckDeepLinkEntrance(Action? checkedCallback)
    {
        openingLink.Refresh();
        if (!isDue)
        {
            // As long as there is no such parcel, an older link is kept.
            if (IsMeant(openingLink.url) || packsProvider.GetPack(PackId) is not null)
                preferences.SetText(Remembered, openingLink.url);
            checkedCallback?.Invoke();
        }
        else if (checkedCallback is null)
        {
            // The player has come back to the game, whatever he was doing there. He may end it before he hears of his parcel.
            if (IsMeant(openingLink.url))
                preferences.SetText(Remembered, openingLink.url);
            news.Add(CheckDeepLinkEntrance);
        }
        else
            Give(checkedCallback);
    }

    private static bool IsMeant(string? link) => link?.StartsWith(Link, StringComparison.OrdinalIgnoreCase) ?? false;

    private void Give(Action checkedCallback)
    {
        string name = interpreter.Translate(packsProvider.GetPack(PackId)!.nameId);
        packsProvider.ApplyPack(PackId, notifyPurchasing: true);
        userInfoStorage.SetDeepLinkRewardApplied(Link);
        preferences.Delete(Remembered);
        if (analyticsTracker.deferredDeepLink is { } deferred)
            analyticsTracker.SetDeferredDeepLinkApplied(deferred);
        audioPlayer.PlaySound("store_purchase");
        messageDialog.ShowMessage(
            string.Format(CultureInfo.InvariantCulture, interpreter.Translate("default/ID_DEEP_LINK_REWARD"), name),
            checkedCallback
        );
    }
}

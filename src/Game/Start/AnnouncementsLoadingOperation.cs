/*
 * Collects the town's announcements in one provider and gives it to the city controller.
 * CreateIcons comes first, because each announcement takes the same icon repository. Perform then
 * adds the announcements one by one, leaving out the two discounts when their services aren't
 * registered, and passes the filled provider on. The whole work is done in one step, before the
 * only yield.
 */
using Viruzurive.Core.Device;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.Events;
using Viruzurive.Metagame.Events.Window;
using Viruzurive.Player.Events;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Chests;
using Viruzurive.PlayerView.Chests.Waiting;
using Viruzurive.PlayerView.MainScreen.Announcements;
using Viruzurive.PlayerView.Shop.Coins;
using Viruzurive.PlayerView.Shop.Discounts;
using Viruzurive.PlayerView.Shop.Packs;

namespace Viruzurive.Game.Start;

/// <summary>Gives the town the buttons below its name: a line for each kind.</summary>
public sealed class AnnouncementsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        AnnouncementsIconsRepository icons = CreateIcons();
        AnnouncementsProvider announcements = new();
        // Registered while still empty. It is the same object that is filled below, so whoever
        // gets it from the services sees the later announcements as well.
        servicesProvider.Register(announcements, GameData.CityBuilder);
        announcements.AddAnnouncement(new OwnChestsAnnouncement(servicesProvider.Require<ILootboxesList>(), icons));
        announcements.AddAnnouncement(
            new PackAnnouncement(servicesProvider.Require<IPacksProvider>(), servicesProvider.Require<IPacksShopController>(), icons)
        );
        // Get and not Require, because this discount is optional: without its provider the
        // announcement is left out and loading goes on.
        if (servicesProvider.Get<ICoinsPacksDiscountProvider>() is { } multipliedGold)
            announcements.AddAnnouncement(
                new CoinsPacksDiscountAnnouncement(
                    multipliedGold,
                    servicesProvider.Require<ICoinsController>(),
                    servicesProvider.Require<IQuestionDialog>(),
                    servicesProvider.Require<IClock>(),
                    servicesProvider.Require<IInterpreter>(),
                    icons
                )
            );
        // Optional in the same way as the discount on coins.
        if (servicesProvider.Get<IChestsDiscount>() is { } reducedChest)
            announcements.AddAnnouncement(new ChestsDiscountAnnouncement(reducedChest, icons));
        announcements.AddAnnouncement(
            new GameEventsAnnouncement(
                servicesProvider.Require<IGameEventsModeUnlockCondition>(),
                servicesProvider.Require<IGameEventsList>(),
                icons,
                servicesProvider.Require<IGameEventsNotificationMarker>()
            )
        );
        // Comes after the last AddAnnouncement, so that the city receives a complete provider.
        servicesProvider.Require<CityBuilderController>().SetAnnouncements(announcements);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    /// <summary>
    /// Builds the repository from one sheet of sprites and the names in the configuration. Both the
    /// assets bundle and the announcements configuration must be available by now.
    /// </summary>
    private AnnouncementsIconsRepository CreateIcons()
    {
        ComponentLocator location = new AnnouncementsComponentsLocator().announcementsIconsLocation;
        SpritesSheet sheet = new(servicesProvider.Require<IAssetsProvider>(location.bundle).LoadAllAssets<Sprite>(location.path));
        IAnnouncementsConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<IAnnouncementsConfig>("")!;
        // The repository is made with the default icon, so that sprite's name must be known before
        // any single icon is added.
        AnnouncementsIconsRepository icons = new(sheet.GetSpriteBy(config.announcementDefaultIconName));
        // Adds an icon for each id listed as having one. The configuration must name a sprite for
        // every such id; the "!" only quiets the compiler and checks nothing.
        foreach (string id in config.announcementsWithIcons)
            icons.AddIconFor(id, sheet.GetSpriteBy(config.GetAnnouncementSpriteIcon(id)!));
        return icons;
    }
}

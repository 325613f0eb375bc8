/*
 * Opens a house's window in the town so that its first tip comes up. Prepare marks the first
 * lessons as done, and Play closes the tips that already stand before it activates the house's
 * action. The subclasses choose the house and the action, and the market goes on to its chests.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.City;
using Viruzurive.Game.Platform;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.Lessons.Messages;
using Viruzurive.Player.City;

namespace Viruzurive.Gallery.Pages.Lessons;

/// <summary>The window of a house with Osbert's tip, which appears when it is opened for the first time.</summary>
public abstract class WindowTipPage(string house, CityBuilderAction action) : TownPage(95)
{
    /// <summary>
    /// Obelisk gives tip-obelisk. The invariant culture keeps the name the same under every system
    /// language.
    /// </summary>
    public override string name => "tip-" + house.ToLowerInvariant();

    protected override void Prepare(GamePlatform platform)
    {
        base.Prepare(platform);
        MapTipPage.SkipFirstSteps(platform);
    }

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage.Run(1);
        MapTipPage.ReadAll<TextWithImageTutorialPopup>(stage); // of all that stands already
        services.Require<ICityBuilderActionActivator>().ActivateAction(action, house);
        stage.Run(2);
    }
}

public sealed class ObeliskTipPage() : WindowTipPage("Obelisk", CityBuilderAction.Obelisk);

public sealed class MarketTipPage() : WindowTipPage("Market", CityBuilderAction.Shop)
{
    protected override void Play(Stage stage)
    {
        base.Play(stage);
        // The base has opened the window by now, so its title can be clicked.
        stage.Click("shop/ID_CHESTS_TITLE");
        stage.Run(2);
    }
}

public sealed class TowerTipPage() : WindowTipPage("Tower", CityBuilderAction.Tower);

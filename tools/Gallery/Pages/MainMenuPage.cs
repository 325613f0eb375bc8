/*
 * Shows the main menu as it stands, with nothing played on it. MenuNotePage derives from that page
 * and calls the menu's own handler for an unavailable event.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.Skirmish;

namespace Viruzurive.Gallery.Pages;

public class MainMenuPage : GamePage
{
    public override string name => "main-menu";
    protected override bool isInMenu => true;

    protected override void Play(Stage stage) { }
}

/// <summary>The menu says that something isn't ready yet.</summary>
public sealed class MenuNotePage : MainMenuPage
{
    public override string name => "main-menu-note";

    protected override void Play(Stage stage) => services.Require<UiMainMenu>().UnavalableEventTap();
}

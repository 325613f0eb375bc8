/*
 * Shows the developers' panel over the town, either at its menu or in one of its areas. CheatPage
 * does the work in Play: it waits for the panel's button, clicks it, gives the menu time to open
 * and clicks the area, if there is one. The derived pages only pass a page name and an area.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Tools.Cheats.Views;

namespace Viruzurive.Gallery.Pages.Tools;

/// <summary>The developers' panel over the town, at its menu or in one of its areas.</summary>
public abstract class CheatPage(string pageName, string? area = null) : GamePage
{
    public override string name => pageName;
    protected override bool isDevelopment => true;

    protected override void Play(Stage stage)
    {
        CheatsView view = stage.world.scenes.Find<CheatsView>()!;
        // The click below goes to a point on the screen, not to the button itself, so it would
        // miss if the button weren't active yet.
        RunUntil(stage, () => view.button.sceneObject.active);
        stage.Click(view.button.rectangle.worldMiddle);
        stage.Run(.4f);
        // The area must be the exact name of an object beneath Window and Areas in the menu:
        // "Money" leads to Window, Areas, Money.
        if (area is not null)
            stage.Click(
                view.cheatsMenu.transform.FindChild("Window")!.FindChild("Areas")!.FindChild(area)!.sceneObject.rectangle.worldMiddle
            );
    }
}

/// <summary>
/// No area is passed, so it stays null and Play ends with the menu open.
/// </summary>
public sealed class CheatsPage() : CheatPage("cheats");

public sealed class CheatsMoneyPage() : CheatPage("cheats-money", "Money");

public sealed class CheatsElementsPage() : CheatPage("cheats-elements", "Elements");

public sealed class CheatsSpellsPage() : CheatPage("cheats-spells", "Spells");

public sealed class CheatsBattlesPage() : CheatPage("cheats-battles", "Battles");

public sealed class CheatsHeroesPage() : CheatPage("cheats-heroes", "Heroes");

public sealed class CheatsArmiesPage() : CheatPage("cheats-armies", "Armies");

public sealed class CheatsThingsPage() : CheatPage("cheats-things", "Things");

public sealed class CheatsChestsPage() : CheatPage("cheats-chests", "Chests");

public sealed class CheatsHousesPage() : CheatPage("cheats-houses", "Houses");

public sealed class CheatsProvincesPage() : CheatPage("cheats-provinces", "Provinces");

public sealed class CheatsLessonsPage() : CheatPage("cheats-lessons", "Lessons");

public sealed class CheatsTimePage() : CheatPage("cheats-time", "Time");

public sealed class CheatsRatingPage() : CheatPage("cheats-rating", "Rating");

public sealed class CheatsCoatsPage() : CheatPage("cheats-coats", "Coats");

/*
 * Holds the windows of all areas and passes on what the menu can't do by itself. Most areas are
 * opened directly by their buttons, but heroes, the duel profile and clearing progress go out as
 * events. For heroes, the answer comes back through ShowCheatsFor, which fills the window and
 * opens it.
 */
namespace Viruzurive.Game.Tools.Cheats.Views;

/// <summary>The panel's menu: a button for each area, and cheats that belong to none of them.</summary>
public sealed class CheatsMenu : CheatPanel
{
    public event Action? OnHeroCheatsRequire;
    public event Action? OnDuelProfileRequire;
    public event Action? OnProgressCleared;
    public event Action? OnProgressExceptTutorialCleared;

    public required CurrenciesCheatView currenciesView { get; init; }
    public required ElementsCheatView elementsView { get; init; }
    public required SpellsCheatView spellsView { get; init; }
    public required BattleCheatView battleView { get; init; }
    public required LootboxesCheatView lootboxesView { get; init; }
    public required BuildingsCheatsView buildingsView { get; init; }
    public required HeroesCheatView heroesView { get; init; }
    public required ProvincesCheatView provincesView { get; init; }
    public required InventoriesCheatView inventoriesView { get; init; }
    public required ArmiesCheatView armiesView { get; init; }
    public required TutorialCheatView tutorialView { get; init; }
    public required TimeCheatsView timeView { get; init; }
    public required RateMeCheatView rateMeView { get; init; }
    public required HeroSkinCheatView heroSkinView { get; init; }

    /// <summary>
    /// Doesn't open the window itself, since the hero's values have to be fetched first.
    /// </summary>
    public void OnHeroesButtonClicked() => OnHeroCheatsRequire?.Invoke();

    public void OnDuelProfileButtonClicked()
    {
        // Closes before raising the event, so the menu is already closing when the listener acts.
        Close();
        OnDuelProfileRequire?.Invoke();
    }

    public void OnClearProgressButtonClicked()
    {
        Close();
        OnProgressCleared?.Invoke();
    }

    public void OnClearProgressExceptTutorialButtonClicked()
    {
        Close();
        OnProgressExceptTutorialCleared?.Invoke();
    }

    public void ShowCheatsFor(CheatedHeroInfo? info)
    {
        // Filled before it opens, so that it doesn't appear with the values of an earlier hero.
        // The info is null when there is no hero.
        heroesView.FillWith(info);
        heroesView.Open();
    }

    // Closes the menu too: a developer who has done something to the map wants to see it.
    public void CloseToViewBurningHolesAnimation() => CloseWith(provincesView);

    public void CloseToViewNewEnemyArmy() => CloseWith(armiesView);

    public void CloseToViewRateMe() => CloseWith(rateMeView);

    private void CloseWith(CheatPanel area)
    {
        // The area lies over the menu and goes first.
        area.Close();
        Close();
    }
}

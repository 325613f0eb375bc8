/*
 * Joins the cheats' model and the panel's views by events in both directions, so that neither has
 * to know the other. What the model offers or changes goes to the views, and what is clicked in
 * the views goes to the model's methods. Connect has to run before the model announces its offers,
 * as an event raised earlier reaches nobody. It keeps no state, and a second call for the same
 * pair would make each click count twice.
 */
using Viruzurive.Game.Tools.Cheats.Views;

namespace Viruzurive.Game.Tools.Cheats;

/// <summary>Puts the cheats that the model offers into the developers' panel, and does what is clicked there.</summary>
public static class CheatsController
{
    /// <summary>Connects the model with the menu. Both end with the metagame, so the listeners needn't be removed.</summary>
    public static void Connect(CheatsModel model, CheatsMenu menu)
    {
        model.OnCurrencySupportAdded += menu.currenciesView.LetCheatCurrency;
        model.OnLootboxesSupportAdded += menu.lootboxesView.LetCheatLootbox;
        model.OnBuildingsSupportAdded += menu.buildingsView.LetCheatBuilding;
        model.OnBuildingsCheatDenied += menu.buildingsView.DenyCheatBuilding;
        model.OnInventoriesSupportAdded += menu.inventoriesView.LetCheatInventory;
        model.OnEnemyArmySupportAdded += menu.armiesView.LetCheatArmy;
        model.OnProvincesSupportAdded += menu.provincesView.LetCheatProvince;
        model.OnBurningHolesAnimationStarted += menu.CloseToViewBurningHolesAnimation;
        // A refresh takes two events: this one empties the view, the next adds a scenario. The
        // model has to raise them in that order, or the new scenarios would be wiped out. The hero
        // skin's pair below works alike.
        model.OnTutorialChanged += menu.tutorialView.Clear;
        model.OnTutorialScenarioAdded += menu.tutorialView.LetCheatScenario;
        model.OnHeroSkinTaskClear += menu.heroSkinView.Clear;
        model.OnHeroSkinTaskChanged += menu.heroSkinView.LetCheatScenario;

        menu.OnProgressCleared += model.ClearProgress;
        menu.OnProgressExceptTutorialCleared += model.ClearProgressKeepTutorial;
        menu.currenciesView.OnCurrencyCheated += model.CheatCurrency;
        menu.currenciesView.OnPurseFilled += model.FillPurse;
        menu.currenciesView.OnPurseEmptied += model.EmptyPurse;
        menu.lootboxesView.OnLootboxAdded += model.AddLootbox;
        menu.buildingsView.OnBuildingAdded += model.AddBuilding;
        menu.inventoriesView.OnInventoryAdded += model.AddInventory;
        // The panel closes first, so that it doesn't cover the map when the army appears.
        menu.armiesView.OnArmyAdded += id =>
        {
            menu.CloseToViewNewEnemyArmy();
            model.AddEnemyArmy(id);
        };
        menu.elementsView.OnElementAdded += model.AddElement;
        menu.elementsView.OnElementSpent += model.SpentElement;
        menu.spellsView.OnSpellUsed += model.UseSpellWith;
        menu.battleView.OnKilledHeroAdded += model.AddKilledHeroes;
        menu.battleView.OnDamageCaused += model.CauseDamage;
        menu.battleView.OnAlliesHealed += model.AddRestoredXP;
        // The model raises no event here for a changed hero. Its methods return the hero's info
        // instead, and each of these handlers shows it at once; a new hero cheat has to do the
        // same, or the panel keeps the old values.
        menu.OnHeroCheatsRequire += () => menu.ShowCheatsFor(model.GetHeroInfo());
        menu.heroesView.OnShowNextHero += () => menu.ShowCheatsFor(model.SelectNextHero());
        menu.heroesView.OnShowPreviousHero += () => menu.ShowCheatsFor(model.SelectPreviousHero());
        menu.heroesView.OnHeroCheated += cheat => menu.ShowCheatsFor(model.ApplyHeroCheat(cheat));
        menu.heroesView.OnEverybodyTaught += () => menu.ShowCheatsFor(model.TeachEverybody());
        menu.provincesView.OnProvinceOccupied += model.OccupyProvince;
        menu.tutorialView.OnScenarioCompleted += model.CompleteTutorialScenario;
        // Closed before the request, as with a new army; the reset below leaves the panel open.
        menu.rateMeView.OnShowRateMeClicked += () =>
        {
            menu.CloseToViewRateMe();
            model.ShowRateMe();
        };
        menu.rateMeView.OnResetRateMeClicked += model.ResetRateMe;
        menu.timeView.OnApplyTimeCheat += model.AddSecondsToGameTime;
    }
}

/*
 * Carries out the changes a developer asks for by calling the repositories, counters and
 * controllers that CheatsModel is given. The hero cheats share a snapshot of the unlocked heroes
 * and an index into it: GetHeroInfo takes the snapshot, and until it has run, the other hero
 * methods change nobody and return null. Each of them ends in DescribeSelected, so the caller gets
 * the values as they are after the change. Map actions write the game's data first and then call
 * the view or the event runner, which may be absent while no map is loaded.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Pictures;
using Viruzurive.PlayerView.Profile.Clocks;

namespace Viruzurive.Game.Tools.Cheats;

public sealed partial class CheatsModel
{
    /// <summary>
    /// Step goes to the element and spell counters, Lessons to the heroes' experience.
    /// CheatsTemplate repeats both as plain text on its buttons ("+100 gathered", "+50 experience
    /// for all"), so a new value here needs new words there.
    /// </summary>
    private const int Step = 100,
        Copies = 100,
        Plenty = 100,
        SilverToGold = 25,
        Lessons = 50,
        MostTries = 50;

    /// <summary>
    /// A copy of the list of unlocked heroes, not a live view: a hero unlocked later is missing
    /// until GetHeroInfo runs again.
    /// </summary>
    private IHero[] activeUserHeroes = [];
    private int selectedHeroIndex;
    private bool isReloading;

    public void CheatCurrency(string currencyId, int amount) =>
        currencyRepository.AddIncome(UniversalIncome.Of(currencyId, amount), notify: true, playSound: true);

    /// <summary>Adds plenty of every currency.</summary>
    public void FillPurse()
    {
        // Silver gets 100 * 25 = 2500, every other currency 100.
        foreach (string id in currencyRepository.GetSupportedCurrencies())
            CheatCurrency(id, id == CurrencyIds.Silver ? Plenty * SilverToGold : Plenty);
    }

    /// <summary>
    /// Adds the negative of each balance as income: with 730 in the purse, -730 is added.
    /// </summary>
    public void EmptyPurse()
    {
        foreach (string id in currencyRepository.GetSupportedCurrencies())
            CheatCurrency(id, -currencyRepository.GetCurrencyAmount(id));
    }

    public void AddLootbox(string lootboxId) => lootboxesRepository.AddPendingLootbox(lootboxId);

    public void AddInventory(string inventoryId) => inventoriesRepository.IncreaseInventoryQuantity(inventoryId, Copies);

    /// <summary>Builds a house up to the given grade, one grade after the other, for nothing and in no time.</summary>
    public void AddBuilding(string buildingId, int grade)
    {
        // An unknown house is left alone. For a known one, an upgrade that may be under way is
        // interrupted before the first grade is added.
        if (buildingStructure.GetBuildingBy(buildingId) is not { } building)
            return;
        buildingStructure.InterruptBuildingUpgrade(buildingId);
        // Starts above the grade the house has now. From grade 2 to 4 the body runs for 3 and 4;
        // if the asked grade is already reached, it doesn't run at all. Each upgrade is followed
        // by an interruption before the next one begins.
        for (int next = building.currentGradeLevel + 1; next <= grade; next++)
        {
            buildingStructure.UpgradeBuildingLevel(buildingId);
            buildingStructure.InterruptBuildingUpgrade(buildingId);
        }
    }

    public void AddElement(string elementName)
    {
        // The names must match exactly, in lower case, as CheatsTemplate passes them. Any other
        // name changes nothing.
        switch (elementName)
        {
            case "fire":
                statistics.fireElementsGatheredTotal += Step;
                break;
            case "water":
                statistics.waterElementsGatheredTotal += Step;
                break;
            case "air":
                statistics.airElementsGatheredTotal += Step;
                break;
            case "earth":
                statistics.earthElementsGatheredTotal += Step;
                break;
        }
    }

    public void SpentElement(string elementName)
    {
        switch (elementName)
        {
            case "fire":
                statistics.fireElementsSpentTotal += Step;
                break;
            case "water":
                statistics.waterElementsSpentTotal += Step;
                break;
            case "air":
                statistics.airElementsSpentTotal += Step;
                break;
            case "earth":
                statistics.earthElementsSpentTotal += Step;
                break;
        }
    }

    /// <param name="elementName">The element's name. Any other text stands for a spell without an element.</param>
    public void UseSpellWith(string elementName)
    {
        switch (elementName)
        {
            case "fire":
                statistics.fireSpellsUsageTotal += Step;
                break;
            case "water":
                statistics.waterSpellsUsageTotal += Step;
                break;
            case "air":
                statistics.airSpellsUsageTotal += Step;
                break;
            case "earth":
                statistics.earthSpellsUsageTotal += Step;
                break;
        }
        // Stands outside the switch so that it counts for every name: "fire" raises the fire
        // counter and this total by 100, "other" this total alone.
        statistics.spellsUsedTotal += Step;
    }

    public void AddKilledHeroes(int amount) => statistics.killedHeroesTotal += amount;

    public void CauseDamage(int amount) => statistics.causedDamage += amount;

    public void AddRestoredXP(int amount) => statistics.restoredAlliesXP += amount;

    /// <returns>None while nobody lives in the town.</returns>
    public CheatedHeroInfo? GetHeroInfo()
    {
        activeUserHeroes = [.. heroesRepository.unlockedUserHeroes];
        // Keeps the selection where it was if the list still reaches that far. With index 4 and
        // three heroes left it becomes 2. The inner Max matters for an empty list: its upper bound
        // would be -1, and Clamp throws when the maximum is below the minimum.
        selectedHeroIndex = Math.Clamp(selectedHeroIndex, 0, Math.Max(0, activeUserHeroes.Length - 1));
        return DescribeSelected();
    }

    public CheatedHeroInfo? SelectNextHero()
    {
        // Stops at the last hero instead of starting over; the same hero is then described again.
        if (selectedHeroIndex < activeUserHeroes.Length - 1)
            selectedHeroIndex++;
        return DescribeSelected();
    }

    public CheatedHeroInfo? SelectPreviousHero()
    {
        if (selectedHeroIndex > 0)
            selectedHeroIndex--;
        return DescribeSelected();
    }

    public CheatedHeroInfo? ApplyHeroCheat(IAppliedHeroCheat cheat)
    {
        // The check fails just when the snapshot is empty, as the index is kept within it
        // otherwise.
        if (selectedHeroIndex < activeUserHeroes.Length)
            cheat.ApplyTo(activeUserHeroes[selectedHeroIndex], statistics!);
        return DescribeSelected();
    }

    public CheatedHeroInfo? TeachEverybody()
    {
        // Reaches the heroes in the snapshot, not just the selected one, though the selected one
        // is what gets described.
        foreach (IHero hero in activeUserHeroes)
            hero.experience += Lessons;
        return DescribeSelected();
    }

    public void OccupyProvince(int provinceId)
    {
        if (provincesProvider.GetProvinceBy(provinceId) is not { } province)
            return;
        // The province itself is changed before the view is told, and the boundaries are redrawn
        // after the view knows the new owner.
        province.belongToUser = true;
        warmodeView?.SetProvinceBelongToUser(provinceId, true);
        warmodeView?.UpdateProvincesBoundaries();
        statistics.grabProvincesTotal++;
        // Without a repository the call yields null, which isn't equal to true, so no animation is
        // announced.
        if (holesRepository?.ShowHoles() == true)
            OnBurningHolesAnimationStarted?.Invoke();
    }

    /// <summary>Puts an enemy army on the map at once; in the game, armies take hours to arrive.</summary>
    public void AddEnemyArmy(string armyId)
    {
        // Sending an army may fail by chance, so this tries several times. Some armies never come in this chapter.
        for (int tries = 0; tries < MostTries && warmodeStorage.GetPendingSpawnedArmy()?.armyId != armyId; tries++)
            armiesSpawner.SpawnArmy(armyId);
        // The loop also ends when the tries run out, so the result has to be checked again.
        // Otherwise another pending army could have its time changed.
        if (warmodeStorage.GetPendingSpawnedArmy()?.armyId != armyId)
        {
            Log.Warning($"CheatsModel.AddEnemyArmy ~ {armyId} doesn't come to this chapter");
            return;
        }
        // Sets the arrival to the present game time before the runner starts, so that the runner
        // works with the new time.
        warmodeStorage.SetPendingSpawnedArmyTime(clock.gameTime);
        eventsAutoRunnerBuilder?.Build().Run();
    }

    public void CompleteTutorialScenario(string scenarioId) => gameTutorial?.FinishScenario(scenarioId);

    public void ShowRateMe() => rateMeController.ForceShow();

    public void ResetRateMe() => rateMeController.Reset();

    /// <summary>
    /// Adds to the stored lead over the real clock, so calls add up: 3600 followed by -3600 gives
    /// the earlier value back.
    /// </summary>
    public void AddSecondsToGameTime(int secondsTotal) =>
        preferences.SetInt(GameTimer.AheadKey, preferences.GetInt(GameTimer.AheadKey) + secondsTotal);

    public void ClearProgress() => progressCleaner.ClearProgress(null, ProgressCleared);

    public void ClearProgressKeepTutorial() => progressCleaner.ClearProgress(["tutorial"], ProgressCleared);

    // Clearing the progress a second time must not ask for another reload of the game.
    private void ProgressCleared()
    {
        if (!isReloading)
            gameStarter.ReloadGame(GameRegime.CityBuilder);
        isReloading = true;
    }

    /// <summary>
    /// With no heroes the index is 0 and the length is 0, which gives null.
    /// </summary>
    private CheatedHeroInfo? DescribeSelected() =>
        selectedHeroIndex >= activeUserHeroes.Length ? null : CheatedHeroInfo.Of(activeUserHeroes[selectedHeroIndex], interpreter);
}

/// <summary>A hero as he was a moment ago, without what he wears.</summary>
public sealed record CheatedHeroInfo(
    string name,
    IHeroResource heroResource,
    int level,
    int luck,
    int might,
    int intelligence,
    int regeneration,
    int vitality,
    int agility,
    int experience
)
{
    /// <summary>
    /// The numbers are passed by position and are all of the same type, so a swapped pair would
    /// still compile. Keep them in the order of the record's parameters; dexterity fills agility.
    /// </summary>
    public static CheatedHeroInfo Of(IHero hero, IInterpreter interpreter) =>
        new(
            interpreter.Translate(hero.nameId),
            hero.miniAvatarResource,
            hero.currentLevel,
            hero.GetLuck(false),
            hero.GetMight(false),
            hero.GetIntelligence(false),
            hero.GetRegeneration(false),
            hero.GetVitality(false),
            hero.GetDexterity(false),
            hero.experience
        );
}

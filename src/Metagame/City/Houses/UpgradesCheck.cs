/*
 * Compares each level of an upgrade with the one before it and reports those that add nothing. Run
 * handles pages and things by comparing neighbouring values, then hands over to CheckHouses, where
 * a grade has no value of its own and is judged by what other configs tie to it: pages, actions,
 * achievements and heroes' level limits. If a config can't be read, the checks that need it are
 * left out.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Content;
using Viruzurive.Metagame.City.Obelisk;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;

namespace Viruzurive.Metagame.City.Houses;

/// <summary>
/// Checks that every upgrade is worth its price: each higher level of a page, a thing or a house changes a number or brings somebody. Every
/// hero of the player can be raised.
/// </summary>
public sealed class UpgradesCheck : IContentCheck
{
    private const string Pages = "Configs/SpellBookConfig.json",
        Things = "Metagame/Heroes/Inventories.json",
        Houses = "Metagame/CityBuilder/BuildingsConfig.json",
        Deeds = "Metagame/Achievements.json",
        HouseActions = "Metagame/CityBuilder/PostBuildActionsConfig.json",
        Heroes = "Configs/Heroes.json",
        HeroLevels = "Metagame/Heroes/HeroLevels.json";

    public void Run(ContentReport report)
    {
        if (report.Read<SpellBookConfig>(Pages) is not { } pages || report.Read<InventoriesParametersConfig>(Things) is not { } things)
            return;
        foreach (SpellBookConfig.Upgrade page in pages.upgrades)
            Compare(Pages, page.spellId, page.levels.Select(static level => level.value));
        foreach (InventoryParameters thing in things.inventories)
            Compare(Things, thing.id, thing.levels);
        CheckHouses(report);

        // Only neighbours are compared, so a value may come back later. Levels are numbered from 1
        // in the message: 5, 7, 7 reports that level 3 brings nothing that level 2 hadn't. Lists
        // with fewer than two levels pass.
        void Compare<T>(string file, string id, IEnumerable<T> levels)
        {
            T[] all = [.. levels];
            for (int level = 1; level < all.Length; level++)
                if (Equals(all[level], all[level - 1]))
                    report.Fault(file, id, $"level {level + 1} brings nothing that level {level} hadn't.");
        }
    }

    private static void CheckHouses(ContentReport report)
    {
        if (
            report.Read<BuildingParametersConfig>(Houses) is not { } houses
            || report.Read<PostBuildActionsParametersConfig>(HouseActions) is not { } actions
            || report.Read<SpellBookConfig>(Pages) is not { } pages
            || report.Read<AchievementsParametersConfig>(Deeds) is not { } deeds
            || report.Read<HeroPropertiesConfig>(Heroes) is not { } heroes
            || report.Read<HeroLevelsParametersConfig>(HeroLevels) is not { } levels
        )
            return;
        // Veterans and coats are excused from having an entry in maxLevels, even if they have a
        // statue.
        HashSet<string> others = [.. heroes.veterans.Select(static veteran => veteran.id), .. heroes.coats.Select(static coat => coat.id)];
        foreach (HeroPropertiesSrc hero in heroes.heroes)
            if (!string.IsNullOrEmpty(hero.statue) && !others.Contains(hero.id) && levels.maxLevels.All(known => known.heroId != hero.id))
                report.Fault(HeroLevels, hero.id, "has a statue, and maxLevels doesn't say which levels it lets him reach.");
        // Grades count from 1, and the first has nothing to be compared with. One of the three
        // reasons is enough for a grade to pass.
        foreach (SerializableCityBuildingConfig house in houses.cityBuildingConfigs)
            for (int grade = 2; grade <= house.grades.Length; grade++)
                if (
                    !Changes($"{house.name}_{grade}", $"{house.name}_{grade - 1}")
                    && !RaisesHeroes(house.name, grade)
                    && !BringsDeeds(house, grade)
                )
                    report.Fault(Houses, house.name, $"grade {grade} brings nothing that grade {grade - 1} hadn't.");

        // A grade counts as a change if it opens a page, or triggers an action that the grade before didn't.
        bool Changes(string grade, string before) =>
            pages.upgrades.Any(page => page.required.Split(',').Contains(grade)) || Find(grade) is { } happens && happens != Find(before);

        bool BringsDeeds(SerializableCityBuildingConfig house, int grade) =>
            house.action == CityBuilderAction.Obelisk && deeds.achievements.Any(deed => deed.obeliskLevel == grade);

        // Gives the settings of the first action tied to the grade, or null if there is none.
        // Changes compares them as plain text, so even a different spacing counts as a change.
        string? Find(string grade) => Array.Find(actions.actionsParams, action => action.buildingGradeId == grade)?.postActionSettings;

        // The level limits are indexed by grade, with index 0 for no statue. With [3, 4, 4], grade
        // 2 raises nobody, as both entries are 4. A grade beyond the end of the list, or a hero
        // without an entry, doesn't count either.
        bool RaisesHeroes(string statue, int grade) =>
            heroes
                .heroes.Where(hero => hero.statue == statue)
                .Select(hero => Array.Find(levels.maxLevels, known => known.heroId == hero.id)?.maxLevels ?? [])
                .Any(highest => grade < highest.Length && highest[grade] > highest[grade - 1]);
    }
}

/*
 * Reads the quest lists with the configs of the game, the town and the heroes, and reports each
 * quest that can't be done or pays nothing. Run first looks at each quest alone with FindFaults
 * and stops if one fails, because the later steps parse the tasks again without catching errors.
 * ListOpenings then works out from which city level houses and peoples are available, GetOpening
 * looks up what a quest needs, and CheckLevel compares that with the level at which the quest
 * comes. CheckSlots finally tests the places for daily quests.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Content;
using Viruzurive.Player.City;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Quests.Tasks;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Metagame.Quests;

/// <summary>Checks that every quest can be done where it comes and pays something, and that no place on the board stays empty.</summary>
public sealed class QuestsCheck : IContentCheck
{
    private const string Folder = "Metagame/Quests/",
        Linear = Folder + "LinearQuests.json",
        Daily = Folder + "DailyQuests.json",
        Limited = Folder + "LimitedQuests.json",
        Groups = Folder + "LimitedQuestsGroups.json";

    /// <summary>Types of quests that need a house, with the houses of which one is enough.</summary>
    private static readonly Dictionary<string, string[]> houses = new()
    {
        ["TOWER_STEPS_FINISHED"] = ["Tower"],
        ["USE_SPELLS_SPELL_BOOK"] = ["Fire", "Water", "Earth", "Air"],
        ["SPEND_ELEMENTS_SPELL_BOOK"] = ["Fire", "Water", "Earth", "Air"],
        ["UPGRADE_SPELLS_SPELL_BOOK"] = ["Fire", "Water", "Earth", "Air"],
        ["UNLOCK_SPELLS_SPELL_BOOK"] = ["Fire", "Water", "Earth", "Air"],
    };

    public void Run(ContentReport report)
    {
        if (
            report.Read<QuestsParametersConfig>(Linear) is not { } linear
            || report.Read<QuestsParametersConfig>(Daily) is not { } daily
            || report.Read<QuestsParametersConfig>(Limited) is not { } limited
            || report.Read<LimitedQuestsParametersConfig>(Groups) is not { } groups
            || report.Read<GameParametersConfig>("Metagame/GameConfig.json") is not { } game
            || report.Read<BuildingParametersConfig>("Metagame/CityBuilder/BuildingsConfig.json") is not { } town
            || report.Read<HeroPropertiesConfig>("Configs/Heroes.json") is not { } heroes
            || report.Read<PostBuildActionsParametersConfig>("Metagame/CityBuilder/PostBuildActionsConfig.json") is not { } actions
        )
            return;
        // Reached only when all the configs were read; a missing one ends the check before
        // anything is compared.
        report.Count("quests", linear.records.Length + daily.records.Length + limited.records.Length);
        Dictionary<string, int> openings = ListOpenings(town, heroes, actions);
        // Faults are gathered over all three lists before the check stops, so one run names them
        // all.
        bool isSound = true;
        foreach (
            (string file, QuestsParametersConfig list) in ((string, QuestsParametersConfig)[])
                [(Linear, linear), (Daily, daily), (Limited, limited)]
        )
        foreach (QuestRecord quest in list.records)
        foreach (string reason in FindFaults(quest))
        {
            report.Fault(file, quest.id, reason);
            isSound = false;
        }
        if (!isSound)
            return;

        // The first grade of the house with the quest action opens the board. Linear quests take
        // no part in the comparison of levels below.
        int boardOpens = town.cityBuildingConfigs.First(static house => house.action == CityBuilderAction.Quest).grades[0].cityLevelUnlock;
        foreach (QuestRecord quest in daily.records)
            CheckLevel(Daily, quest, boardOpens);
        foreach (LimitedQuestRecord group in groups.records)
            if (Array.Find(limited.records, quest => quest.id == group.questId) is { } quest)
                CheckLevel(Groups, quest, Math.Max(group.minLevel, boardOpens));
            else
                report.Fault(Groups, group.questId, "is no limited quest.");
        foreach (QuestRecord quest in limited.records)
            if (groups.records.All(group => group.questId != quest.id))
                report.Fault(Limited, quest.id, $"never comes: {Path.GetFileName(Groups)} doesn't say from which level.");
        // One group has to cover the whole range by itself; several that cover it only together
        // are still reported.
        if (!groups.records.Any(static group => group is { minLevel: <= 0, maxLevel: >= 1000 }))
            report.Fault(Groups, "records", "leave some levels of the city without any quest.");
        CheckSlots(report, daily, game.dailyQuestsRenewCooldown.Length);

        void CheckLevel(string file, QuestRecord quest, int level)
        {
            // A quest that comes at the very level where it becomes possible is fine. An opening
            // of int.MaxValue means that nothing in the town ever makes it possible.
            if (GetOpening(quest, openings) is var opening && opening > level)
                report.Fault(file, quest.id, $"can't be done before the city's level {opening}, and comes at {level}.");
        }
    }

    private static IEnumerable<string> FindFaults(QuestRecord quest)
    {
        // Kept in a variable because C# allows no yield return inside a try block that has a
        // catch.
        string? fault = null;
        try
        {
            TaskParameters task = new(quest.taskType, quest.taskJson);
            // The text is searched first, since not every task has to have an amount. An amount of
            // 0 or less is a fault; for DEFEAT_ARMIES with a time limit, so is 2 or more.
            if (quest.taskJson.Contains("\"amount\"", StringComparison.Ordinal) && task.Get<int>("amount") < 1)
                fault = "counts to nothing.";
            else if (quest is { taskType: "DEFEAT_ARMIES", duration: > 0 } && task.Get<int>("amount") > 1)
                fault = "asks for more armies than come in time.";
        }
        catch (ArgumentException wrong)
        {
            fault = wrong.Message;
        }
        if (fault is not null)
            yield return fault;
        if (
            quest.rewardJson.Length == 0
            || RewardText.Parse(quest.rewardJson) is { currency: null, lootboxes: null, inventories: null, heroes: null }
        )
            yield return "pays nothing.";
    }

    private static void CheckSlots(ContentReport report, QuestsParametersConfig daily, int slots)
    {
        // Two of the board's places aren't for daily quests, so five places would leave room for
        // three.
        int room = QuestsWidgetTemplate.Places.Length - 2;
        if (slots > room)
            report.Fault("Metagame/GameConfig.json", "dailyQuestsRenewCooldown", $"the board has room for {room}.");
        // slotNo is a list with commas that counts from 1, and empty parts are allowed. With three
        // slots "1,3" passes, while "4" and "1;2" don't. The first bad list ends the check, as the
        // count below relies on the slots of all quests.
        foreach (QuestRecord quest in daily.records)
            if (
                !quest
                    .slotNo.Split(',')
                    .All(slot => slot.Length == 0 || int.TryParse(slot, out int number) && number >= 1 && number <= slots)
            )
            {
                report.Fault(Daily, quest.id, $"\"{quest.slotNo}\" are no places between 1 and {slots}.");
                return;
            }
        // Quests on the board never repeat a type, so each place needs more types than there are places.
        for (int slot = 0; slot < slots; slot++)
            if (
                daily
                    .records.Where(quest => quest.destinationSlots.Contains(slot))
                    .Select(static quest => quest.taskType)
                    .Distinct()
                    .Count() <= slots
            )
                report.Fault(Daily, $"slotNo {slot + 1}", $"more than {slots} types of tasks have to fit there.");
    }

    /// <summary>Finds the city level from which each house can be built, and from which there is a hero of each people.</summary>
    private static Dictionary<string, int> ListOpenings(
        BuildingParametersConfig town,
        HeroPropertiesConfig heroes,
        PostBuildActionsParametersConfig actions
    )
    {
        // Houses without grades have no level to read and are left out. Of houses with the same
        // name the first counts, as ToDictionary would throw on the second.
        Dictionary<string, int> openings = town
            .cityBuildingConfigs.Where(static house => house.grades.Length > 0)
            .DistinctBy(static house => house.name)
            .ToDictionary(static house => house.name, static house => house.grades[0].cityLevelUnlock);
        foreach (HeroPropertiesSrc hero in heroes.heroes)
        {
            if (string.IsNullOrEmpty(hero.statue))
                continue; // the computer's own
            // A hero with an initial level is there from the start, at 0. Any other comes with the
            // earliest grade whose action settings name him; the quotes keep one id from matching
            // inside a longer one. Grades count from 1, so grade 2 is grades[1]. If no action
            // names him, he gets int.MaxValue.
            int joins =
                hero.initialLevel > 0
                    ? 0
                    : actions
                        .actionsParams.Where(action => action.postActionSettings.Contains($"\"{hero.id}\"", StringComparison.Ordinal))
                        .Select(action => BuildingGradeAttribute.Split(action.buildingGradeId))
                        .Select(at =>
                            town.cityBuildingConfigs.First(house => house.name == at.Building).grades[at.Grade - 1].cityLevelUnlock
                        )
                        .DefaultIfEmpty(int.MaxValue)
                        .Min();
            // A hero counts for his race and his kindred, and the earliest one decides: heroes who
            // join at 4 and 7 open their people at 4. Peoples share the dictionary with the
            // houses, so their names must differ.
            foreach (string people in (string[])[hero.raceName, hero.kindredName])
                openings[people] = Math.Min(openings.GetValueOrDefault(people, int.MaxValue), joins);
        }
        return openings;
    }

    private static int GetOpening(QuestRecord quest, Dictionary<string, int> openings)
    {
        // One house is enough, so the earliest counts: with Fire from 5 and Water from 3 it can be
        // 3 at most. A house missing from the town's config throws.
        if (houses.TryGetValue(quest.taskType, out string[]? needed))
            return needed.Min(house => openings[house]);
        // Gives the name of the task's parameter that holds the people. Other types need nothing
        // and open at 0.
        string? people = quest.taskType switch
        {
            "WIN_BATTLES_WITH_HERO_RACE" => "race",
            "WIN_BATTLES_WITH_HERO_KINDRED" => "kindred",
            _ => null,
        };
        return people is null
            ? 0
            : openings.GetValueOrDefault(new TaskParameters(quest.taskType, quest.taskJson).Get<string>(people), int.MaxValue);
    }
}

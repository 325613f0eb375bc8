/*
 * Tests the configuration of the game events against the other configurations it refers to. Run
 * reads all of them, builds tables of what each type of task may ask for and each type of reward
 * may give, and holds every event and stage against these. Events that are sound in themselves
 * then go to CheckTimetable, which walks through two years hour by hour. Problems are written into
 * the report, and the check goes on after most of them.
 */
using Viruzurive.Common.Content;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Events;
using Viruzurive.Player.Heroes.Definitions;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;

namespace Viruzurive.Metagame.Events;

/// <summary>
/// Checks that every event can be completed and has rewards, that one is always running, and that no two running at once ask for payments.
/// </summary>
public sealed class GameEventsCheck : IContentCheck
{
    private const string File = "Metagame/GameEventsConfig.json",
        Objects = "Metagame/GameEventsObjectsConfig.json";
    private const int Hour = 60 * 60,
        Year = 365 * 24 * Hour;

    public void Run(ContentReport report)
    {
        // The tests below compare the files with each other, so the first one that can't be read
        // ends the check, and those after it aren't read.
        if (
            report.Read<GameEventsParametersConfig>(File) is not { } events
            || report.Read<GameEventsObjectsParametersConfig>(Objects) is not { } objects
            || report.Read<HeroKindredParametersConfig>("Metagame/Heroes/HeroKindreds.json") is not { } kindreds
            || report.Read<HeroRaceParametersConfig>("Metagame/Heroes/HeroRaces.json") is not { } races
            || report.Read<CurrenciesParametersConfig>("Metagame/Currencies.json") is not { } currencies
            || report.Read<LootboxesParametersConfig>("Metagame/Lootboxes.json") is not { } chests
            || report.Read<InventoriesParametersConfig>("Metagame/Heroes/Inventories.json") is not { } things
        )
            return;
        report.Count("game events", events.eventsSettings.Count);
        foreach (GameEventObjectSettings thing in objects.objects)
            if (!TextPictures.Has("geo", thing.textIconIndex))
                report.Fault(Objects, thing.id, $"has no icon for texts: TextPictures knows no {thing.textIconIndex} among \"geo\".");

        string[] money = [.. currencies.records.Select(static currency => currency.name)];
        // The params that each type of task accepts. The names of the rarities are put in upper
        // case because ToInventoryRarity in the loading operation matches them in that form. The
        // hero types below share the lists of the kill types.
        Dictionary<GameEventType, string[]> wanted = new()
        {
            [GameEventType.KillEnemyWithKindred] = [.. kindreds.heroKindreds.Select(static kindred => kindred.id)],
            [GameEventType.KillEnemyWithRace] = [.. races.heroRaces.Select(static race => race.id)],
            [GameEventType.UseSpell] = ["Fire", "Air", "Earth", "Water"],
            [GameEventType.SpendResources] = money,
            [GameEventType.SpendObject] = [.. objects.objects.Select(static thing => thing.id)],
            [GameEventType.CollectInventories] =
            [
                "",
                .. Enum.GetNames<InventoryRarity>().Select(static rarity => rarity.ToUpperInvariant()),
            ],
        };
        (wanted[GameEventType.UseHeroWithKindred], wanted[GameEventType.UseHeroWithRace]) = (
            wanted[GameEventType.KillEnemyWithKindred],
            wanted[GameEventType.KillEnemyWithRace]
        );
        // Every reward type in use needs an entry: the test of the stages reads this table by
        // index, which throws for a missing key.
        Dictionary<GameEventRewardType, string[]> given = new()
        {
            [GameEventRewardType.Coins] = money,
            [GameEventRewardType.Lootbox] =
            [
                .. chests.simpleLootboxes.Select(static chest => chest.id),
                .. chests.mysticLootboxes.Select(static chest => chest.id),
            ],
            [GameEventRewardType.Inventory] = [.. things.inventories.Select(static thing => thing.id)],
        };
        foreach (GameEventSettings evt in events.eventsSettings)
        {
            void Fault(string reason) => report.Fault(File, evt.id, reason);

            // A senseless event gets this one report and skips the other tests, which would only
            // add faults that follow from it. The timetable leaves it out as well.
            if (evt.FindFault() is { } senseless)
            {
                Fault(senseless);
                continue;
            }
            // A type without an entry in the table accepts only an empty param. For objects it
            // isn't enough that the thing exists: it must also have regimes in which it is found
            // for this very event, or the event could never be paid for.
            if (!wanted.GetValueOrDefault(evt.type, [""]).Contains(evt.param))
                Fault($"{evt.type} can't want \"{evt.param}\".");
            else if (
                evt.type == GameEventType.SpendObject
                && !objects.objects.Any(thing => thing.id == evt.param && thing.GetRegimesParams(evt.id).Any())
            )
                Fault($"nobody ever finds a {evt.param} for it.");
            foreach (GameEventProgressBarStageSettings stage in evt.progressBars.SelectMany(static bar => bar.progressStages))
            {
                if (stage.rewardAmount < 1 || !given[stage.rewardType].Contains(stage.rewardEntityId))
                    Fault($"the stage {stage.progressValue} gives {stage.rewardAmount} of {stage.rewardType} \"{stage.rewardEntityId}\".");
                // Payments come only in whole steps. With steps of 5 a stage at 20 can be met
                // exactly, while one at 22 leaves a rest of 2 and is reported. An event without
                // payments has no steps to test.
                if (evt.minExpensesAmount > 0 && stage.progressValue % evt.minExpensesAmount != 0)
                    Fault($"nobody can give exactly {stage.progressValue} in steps of {evt.minExpensesAmount}.");
            }
        }
        // The timetable takes each event to return after its duration and cooldown, so only
        // cooldowns of zero or more enter it.
        CheckTimetable(report, [.. events.eventsSettings.Where(static evt => evt.FindFault() is null && evt.repeatCooldown >= 0)]);
    }

    private static void CheckTimetable(ContentReport report, GameEventSettings[] events)
    {
        if (events.Length == 0)
            return;
        // Begins with the latest start date, when every event has started at least once. Thus now
        // - startDate is never negative, and the remainder below is a valid place in the period.
        int start = events.Max(static evt => evt.startDate);
        for (int hour = 0; hour < 2 * Year / Hour; hour++)
        {
            int now = start + hour * Hour;
            // The remainder is the time since the event last began. With a duration of 3 days and
            // a cooldown of 4 the period is 7 days: 8 days after the start the rest is 1 day and
            // the event runs, after 10 days the rest is 3 and it doesn't.
            GameEventSettings[] running =
            [
                .. events.Where(evt => (now - evt.startDate) % (evt.duration + evt.repeatCooldown) < evt.duration),
            ];
            // An hour is fine with one or two events running, of which at most one takes payments.
            if (running.Length is 1 or 2 && running.Count(static evt => evt.minExpensesAmount > 0) < 2)
                continue;
            // Only the first bad hour is reported, since a clash usually lasts and would otherwise
            // fill the report with an entry for each hour.
            report.Fault(
                File,
                $"{DateTimeOffset.FromUnixTimeSeconds(now):yyyy-MM-dd HH:mm}",
                $"{(running.Length == 0 ? "nothing" : string.Join(", ", running.Select(static evt => evt.id)))} at once."
            );
            return;
        }
    }
}

using Viruzurive.Common.Chance;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.Results;
using Viruzurive.Player.Duels.Rules;

namespace Viruzurive.Server.Towns;

/// <summary>
/// The attacks on the player's gate while he was away, and their results. There are three a day at random times, until he has been away for
/// four days.
/// </summary>
public sealed class Visits(OtherTowns towns, WorldMemory memory, PlayersTown player, VisitRules rules)
{
    private const int SlotLength = 28_800,
        MinutesInSlot = 480,
        MostInOneAbsence = 12;

    private static int SlotOf(int time) => time / SlotLength;

    /// <returns>The time of the attack in a slot, which is a third of a day.</returns>
    public static int MomentOf(int seed, int slot) => slot * SlotLength + ChanceOf(seed, slot).Get(0, MinutesInSlot) * 60;

    /// <returns>The last third of a day whose attack should have happened by now.</returns>
    public static int LastSlot(int seed, int time) => MomentOf(seed, SlotOf(time)) > time ? SlotOf(time) - 1 : SlotOf(time);

    /// <summary>The random numbers for all that is left to chance in a visit. The first one decides its time.</summary>
    public static RandomGenerator ChanceOf(int seed, int slot) => new(unchecked(seed + slot * 7919));

    /// <returns>
    /// A job that fights the visits since the last time, or none when no visit is due. Nothing changes until its results are booked.
    /// </returns>
    public VisitsJob? FindDue()
    {
        if (towns.Recall() is not { } world || !player.isOpenForVisits)
            return null;
        List<int> due = [];
        for (
            int slot = world.slot + 1;
            slot <= Math.Min(LastSlot(world.seed, towns.now), LastSlot(world.seed, world.seen) + MostInOneAbsence);
            slot++
        )
            if (!HasComeEarly(world, slot))
                due.Add(slot);
        return due.Count == 0 ? null : new(rules, player, memory, world, due, towns.aheadOfCalendar);
    }

    /// <summary>
    /// Stores the results of visits for the player. All slots up to now are settled with that, also those in which nobody came.
    /// </summary>
    public void Book(IReadOnlyList<Visit> fought)
    {
        if (memory.world is null)
            return;
        WorldState world = towns.Look();
        memory.world = world with
        {
            slot = Math.Max(world.slot, LastSlot(world.seed, towns.now)),
            seen = towns.now,
            visited = fought.Count == 0 ? world.visited : DateOf(world, fought[^1].slot),
        };
        if (fought.Count == 0)
            return;
        memory.results =
        [
            .. memory.results,
            .. fought.Select(static visit => new PvpBattleResultResponseParser.ResultRecord(
                $"v{visit.slot}",
                visit.duel.time * 1000L,
                visit.duel.points,
                is_attack: false
            )),
        ];
        foreach (Visit visit in fought)
        {
            memory.RememberVisit(visit.duel);
            memory.counters = memory.counters.CountVisit(visit.duel.isWon);
        }
    }

    private int DateOf(WorldState world, int slot) => MomentOf(world.seed, slot) - towns.aheadOfCalendar;

    /// <summary>
    /// Whether the visitors of this day have come early. A clock that is ahead brings those of the next four days at once; when it is right
    /// again, they must not come a second time.
    /// </summary>
    private bool HasComeEarly(WorldState world, int slot) =>
        world.visited - DateOf(world, slot) is >= 0 and < MostInOneAbsence * SlotLength;
}

public sealed record Visit(int slot, PastDuel duel);

/// <summary>The rules and settings by which visits are fought. They never change.</summary>
public sealed record VisitRules(
    IReadOnlyList<Town> towns,
    Rivals rivals,
    Ladder ladder,
    IPvpModeGeneralConfig config,
    IDefendersBonusesConfig bonusesConfig,
    IModifiersRepository modifiersRepository
);

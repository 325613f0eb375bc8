/*
 * Holds the tasks that are decided by battles against other players. PvpTask takes the events: a
 * start asks Counts whether the battle matters, later events go to Watch while it does, and an end
 * that satisfies IsDone adds one. The derived tasks override these steps and leave the order to
 * the base. Some decide at the end of the battle, others count in Watch and switch the end off.
 * The race and kindred tasks also build their own descriptions.
 */
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Skins;
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes.Equipment.Skins;

namespace Viruzurive.PlayerView.Equipment.Skins.Tasks;

/// <summary>
/// Counts something in battles against other players. What it remembers of a single battle is lost when the game restarts.
/// </summary>
public abstract class PvpTask(HeroSkinParametersConfig.Record record) : HeroSkinTask(record)
{
    /// <summary>Whether the current battle counts for this task.</summary>
    protected bool matchMode { get; private set; }

    /// <summary>
    /// Sealed so that every derived task keeps this order. An event before the first start, or
    /// during a battle that doesn't count, does nothing.
    /// </summary>
    public sealed override void OnEvent(IHeroSkinEvent? ev)
    {
        switch (ev)
        {
            case BattleStartEvent start:
                // Runs at every start, even of other kinds of battle, so Counts is also the place
                // where derived tasks reset what they remember of a battle.
                matchMode = Counts(start);
                break;
            case BattleEndEvent end when matchMode && IsDone(end):
                Complete();
                break;
            // An end for which IsDone is false arrives here as well, so an override of Watch has
            // to test the type of the event.
            case not null when matchMode:
                Watch(ev);
                break;
        }
    }

    protected virtual bool Counts(BattleStartEvent start) => IsPvp(start);

    /// <summary>
    /// By default only a won battle counts; tasks that accept a defeat or count elsewhere override
    /// this.
    /// </summary>
    protected virtual bool IsDone(BattleEndEvent end) => end.win;

    protected virtual void Watch(IHeroSkinEvent ev) { }

    protected static bool IsPvp(BattleStartEvent start) => start.battleType is BattleType.PvpAttack or BattleType.PvpDefence;
}

public sealed class PlayPvp(HeroSkinParametersConfig.Record record) : PvpTask(record)
{
    protected override bool IsDone(BattleEndEvent end) => true;
}

public sealed class WinPvp(HeroSkinParametersConfig.Record record) : PvpTask(record);

public sealed class WinPvpFirstRound(HeroSkinParametersConfig.Record record) : PvpTask(record)
{
    /// <summary>
    /// Both conditions must hold: a win with round 1 doesn't count, nor does a defeat in round 0.
    /// </summary>
    protected override bool IsDone(BattleEndEvent end) => end is { win: true, round: 0 };
}

public sealed class WinOrLosePvpWithHero(HeroSkinParametersConfig.Record record) : PvpTask(record)
{
    protected override bool Counts(BattleStartEvent start) => IsPvp(start) && start.player.Any(hero => hero.id == asked.param_hero);

    protected override bool IsDone(BattleEndEvent end) => true;
}

public sealed class WinPvpAttackWithHero(HeroSkinParametersConfig.Record record) : PvpTask(record)
{
    /// <summary>
    /// Doesn't go through IsPvp, because that would let defences in as well.
    /// </summary>
    protected override bool Counts(BattleStartEvent start) =>
        start.battleType == BattleType.PvpAttack && start.player.Any(hero => hero.id == asked.param_hero);
}

public sealed class WinPvpWithIncompletTeam(HeroSkinParametersConfig.Record record) : PvpTask(record)
{
    /// <summary>
    /// A team of one or two heroes qualifies, one of three doesn't.
    /// </summary>
    protected override bool Counts(BattleStartEvent start) => IsPvp(start) && start.player.Count < 3;
}

public sealed class WinPvpWithOneHero(HeroSkinParametersConfig.Record record) : PvpTask(record)
{
    protected override bool Counts(BattleStartEvent start) => IsPvp(start) && start.player.Count == 1;
}

public sealed class PvpKillAllWithOneSpellCast(HeroSkinParametersConfig.Record record) : PvpTask(record)
{
    /// <summary>
    /// Size of the enemy team at the start of the current battle, against which each cast is
    /// measured.
    /// </summary>
    private int enemiesInTeam;

    protected override bool Counts(BattleStartEvent start)
    {
        enemiesInTeam = start.enemy.Count;
        return IsPvp(start);
    }

    /// <summary>
    /// The count goes up in Watch, during the battle. Letting a win count too would add a second
    /// one.
    /// </summary>
    protected override bool IsDone(BattleEndEvent end) => false;

    protected override void Watch(IHeroSkinEvent ev)
    {
        // Against three enemies, one event with three dead counts, while one with two dead and
        // another with one don't add up. The outcome of the battle doesn't matter.
        if (ev is MultiDamageEvent cast && cast.deadEnemies.Count == enemiesInTeam)
            Complete();
    }
}

public sealed class PvpKillAllWithOneHero(HeroSkinParametersConfig.Record record) : PvpTask(record)
{
    /// <summary>
    /// Id of the hero who made the first kill of the battle; empty until then.
    /// </summary>
    private string topKiller = "";
    private bool failed;

    protected override bool Counts(BattleStartEvent start)
    {
        (topKiller, failed) = ("", false);
        return IsPvp(start);
    }

    /// <summary>
    /// A win without any recorded kill doesn't count, as no hero can be credited with it.
    /// </summary>
    protected override bool IsDone(BattleEndEvent end) => end.win && !failed && topKiller.Length > 0;

    protected override void Watch(IHeroSkinEvent ev)
    {
        // Lets through only kills of enemies by the player's own team.
        if (ev is not UnitDeadEvent { killer.playerTeam: true, victim.playerTeam: false } death)
            return;
        // The first kill names the hero, and a kill by any other sets failed for the rest of the
        // battle. Kills by A, A and B fail; A, A and A pass.
        if (topKiller.Length == 0)
            topKiller = death.killer.id;
        else
            failed |= topKiller != death.killer.id;
    }
}

/// <summary>A task that asks for a race, for a kindred, or for either of two.</summary>
public abstract class RaceOrKindredTask(HeroSkinParametersConfig.Record record) : PvpTask(record)
{
    /// <summary>
    /// One match is enough when both are asked for. A parameter that isn't set is skipped, so it
    /// can't match a hero by accident. The comparison is case-sensitive.
    /// </summary>
    protected bool IsAsked(SkinHero hero) =>
        asked.param_race.Length > 0 && hero.race == asked.param_race
        || asked.param_kindred.Length > 0 && hero.kindred == asked.param_kindred;

    protected override string CreateDescInternal(IInterpreter interpreter)
    {
        // Picks the wording: "0" names both race and kindred, "1" the race alone, "2" the kindred
        // alone.
        string suffix = (asked.param_race.Length > 0, asked.param_kindred.Length > 0) switch
        {
            (true, true) => "0",
            (true, false) => "1",
            (false, true) => "2",
            _ => "",
        };
        return SubCreateDesc(
            DescribeCount(interpreter.Translate($"skins/{taskId}_{suffix}"))
                .Replace("{[RACE]}", interpreter.Translate(GetReceLocId(asked.param_race)))
                .Replace("{[KINDRED]}", interpreter.Translate(GetKindredLocId(asked.param_kindred))),
            interpreter
        );
    }

    /// <summary>
    /// Case doesn't matter here: "Orc" gives "default/ID_ORC_RACE_NAME". A race outside this list
    /// gets no name, so a new one has to be added here.
    /// </summary>
    private static string GetReceLocId(string param_race) =>
        param_race.ToUpperInvariant() is "HUMAN" or "ORC" or "ELF" or "UNDEAD"
            ? $"default/ID_{param_race.ToUpperInvariant()}_RACE_NAME"
            : "";

    private static string GetKindredLocId(string param_kindred) =>
        param_kindred.ToUpperInvariant() is "CHAMPIONS" or "WISE" or "FEAT" or "NOMADS" or "DAMNED"
            ? $"default/ID_{param_kindred.ToUpperInvariant()}_KINDRED_NAME"
            : "";
}

public sealed class WinPvpWithHeroRaceOrKindred(HeroSkinParametersConfig.Record record) : RaceOrKindredTask(record)
{
    /// <summary>
    /// Needed because IsAsked is false for every hero when neither parameter is set; the flag makes
    /// any team qualify then.
    /// </summary>
    private readonly bool isAnybody = record.param_race.Length == 0 && record.param_kindred.Length == 0;

    protected override bool Counts(BattleStartEvent start) => IsPvp(start) && (isAnybody || start.player.Any(IsAsked));
}

public sealed class KillPvpHeroRaceOrKindred(HeroSkinParametersConfig.Record record) : RaceOrKindredTask(record)
{
    /// <summary>
    /// Kills are counted one by one in Watch, so they stay counted even if the battle is lost.
    /// </summary>
    protected override bool IsDone(BattleEndEvent end) => false;

    protected override void Watch(IHeroSkinEvent ev)
    {
        if (ev is UnitDeadEvent { killer.playerTeam: true, victim.playerTeam: false } death && IsAsked(death.victim))
            Complete();
    }
}

using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.BattleScene.Skins;

/// <summary>Receives the events that a task for a hero's skin may count.</summary>
public interface IHeroSkinEventHandler
{
    void OnEvent(IHeroSkinEvent happened);
}

/// <summary>An event that a task for a skin may count. It holds all data that tasks need, without references to the battle.</summary>
public interface IHeroSkinEvent;

public sealed class BattleStartEvent(Match match, BattleType battleType) : IHeroSkinEvent
{
    public BattleType battleType { get; } = battleType;

    /// <summary>The player's heroes, the living first. A resumed battle may already have dead ones.</summary>
    public IReadOnlyList<SkinHero> player { get; } = HeroesOf(match.team1);
    public IReadOnlyList<SkinHero> enemy { get; } = HeroesOf(match.team2);

    private static SkinHero[] HeroesOf(Team team) => [.. team.units.Concat(team.deadUnits).Select(static unit => new SkinHero(unit))];
}

/// <param name="round">The number of the last round, from 0.</param>
public sealed record BattleEndEvent(bool win, int round) : IHeroSkinEvent;

/// <summary>A spell has killed somebody.</summary>
public sealed class UnitDeadEvent(Unit victim, Unit killer) : IHeroSkinEvent
{
    public SkinHero victim { get; } = new(victim);
    public SkinHero killer { get; } = new(killer);
}

/// <summary>The player's side has cast a spell.</summary>
/// <param name="damaged">All units that the spell has reached.</param>
public sealed class MultiDamageEvent(Unit caster, IReadOnlyList<Unit> damaged) : IHeroSkinEvent
{
    /// <summary>The enemies that the spell has killed.</summary>
    public IReadOnlyList<SkinHero> deadEnemies { get; } =
        !caster.team.isPlayers
            ? []
            : [.. damaged.Where(static unit => unit is { alive: false, team.isPlayers: false }).Select(static unit => new SkinHero(unit))];
}

/// <summary>What skin tasks need to know of a unit.</summary>
public sealed record SkinHero(string id, string race, string kindred, bool playerTeam)
{
    public SkinHero(Unit unit)
        : this(unit.name, Kindred.Get(unit.race), Kindred.Get(unit.kindred), unit.team.isPlayers) { }
}

using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Game.BattleScene.Skins;

/// <summary>A spell has killed somebody.</summary>
public sealed class UnitDeadEvent(Unit victim, Unit killer) : IHeroSkinEvent
{
    public SkinHero victim { get; } = new(victim);
    public SkinHero killer { get; } = new(killer);
}

/// <summary>The player's side has cast a spell.</summary>
/// <param name="damaged">All whom it has touched.</param>
public sealed class MultiDamageEvent(Unit caster, IReadOnlyList<Unit> damaged) : IHeroSkinEvent
{
    /// <summary>Those of the other side that it has killed.</summary>
    public IReadOnlyList<SkinHero> deadEnemies { get; } = caster.team != caster.team.match.team1
        ? [] : [.. damaged.Where(unit => unit is { alive: false } && unit.team == unit.team.match.team2).Select(static unit => new SkinHero(unit))];
}

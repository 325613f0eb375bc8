using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Teams;

namespace Viruzurive.Game.BattleScene.Skins;

public sealed class BattleStartEvent(Match match, BattleType battleType) : IHeroSkinEvent
{
    public BattleType battleType { get; } = battleType;

    /// <summary>Those who live first. A battle that is gone on with may have dead ones.</summary>
    public IReadOnlyList<SkinHero> player { get; } = HeroesOf(match.team1);
    public IReadOnlyList<SkinHero> enemy { get; } = HeroesOf(match.team2);

    private static SkinHero[] HeroesOf(Team team) => [.. team.units.Concat(team.deadUnits).Select(static unit => new SkinHero(unit))];
}

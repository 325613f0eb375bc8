using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Game.BattleScene.Skins;

/// <summary>One who fights, as tasks see him.</summary>
public sealed record SkinHero(string id, string race, string kindred, bool playerTeam)
{
    public SkinHero(Unit unit) : this(unit.name, Kindred.Get(unit.race), Kindred.Get(unit.kindred), unit.team == unit.team.match.team1)
    {
    }
}

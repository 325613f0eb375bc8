using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai;

/// <summary>How a team fares. Bots compare it before and after a cast. The dead count only in its health in points.</summary>
/// <param name="hpValue">The health of all units in percent points: three unhurt units are worth 300.</param>
/// <param name="health">
/// The health in points. A unit that has been struck below 0 counts as less than 0, so the harder blow is the better one.
/// </param>
/// <param name="damageBuffs">The lasting harms that go on hurting the team's units.</param>
public readonly record struct TeamMeasure(int alive, int hpValue, int health, int resources, int damageBuffs, int movepoints)
{
    public static TeamMeasure Of(Team team)
    {
        (int alive, int hpValue, int health, int resources, int damageBuffs, int movepoints) = (0, 0, 0, 0, 0, 0);
        foreach (Unit unit in team.units)
        {
            health += unit.hp;
            if (unit.dead)
                continue;
            alive++;
            if (unit.maxhp != 0)
                hpValue += unit.hp * 100 / unit.maxhp;
            resources += unit.air + unit.water + unit.earth + unit.fire;
            movepoints += unit.move;
            foreach (Buff buff in unit.buffs)
                if (buff.operation.stat == Stat.Hp && buff.value < 0)
                    damageBuffs++;
        }
        return new(alive, hpValue, health, resources, damageBuffs, movepoints);
    }
}

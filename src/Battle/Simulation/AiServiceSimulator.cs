using System.Collections;
using Viruzurive.Battle.Ai;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Simulation;

/// <summary>
/// Carries out the decisions of bots in a match that nobody watches. It does so at once, by the methods made for looking ahead, and counts
/// the results.
/// </summary>
public sealed partial class AiServiceSimulator : AiService
{
    public MatchSimulatorStatistic Statistic { get; private set; } = null!;

    public AiServiceSimulator InitWithStatistic(MatchSimulatorStatistic statistic)
    {
        Statistic = statistic;
        return this;
    }

    public override IEnumerator DummyYield()
    {
        yield break;
    }

    public override IEnumerator MakeDelay(float correction)
    {
        yield break;
    }

    public override IEnumerator ShowSpell(Spell spell, GroundCell? cell, float delay, Unit caster)
    {
        Cast(spell, cell, caster);
        yield break;
    }

    public override IEnumerator ShowMove(IReadOnlyList<IntVector2> path, Unit caster)
    {
        for (int i = 1; i < path.Count && caster.canMove && Context.match.ground.GetCell(path[i]) is { } cell; i++)
        {
            Statistic.Get(caster).CollectToken(cell.token);
            GameService.GameControl.MovePlayerLogicInstant(cell, caster, pickupToken: true);
            caster.move--;
            CheckDeath(caster);
        }
        RefillCheck(caster);
        yield break;
    }

    public override void StoreDebugPath(AiDebugNode debugNode, IReadOnlyList<IntVector2> resultPath) { }

    /// <summary>Registers the unit's death if it has fallen, which may decide the match.</summary>
    public void CheckDeath(Unit unit) => GameService.GameControl.RegisterDeath(Context, unit, killer: null);

    private void RefillCheck(Unit caster)
    {
        if (caster.dead || caster.canMove || caster.luckRefilled || !caster.DoRefillCheck())
            return;
        Statistic.Get(caster).refill++;
        caster.luckRefilled = true;
        caster.RestoreMovePoints();
    }
}

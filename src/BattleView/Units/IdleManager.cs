using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Grounds;
using Viruzurive.Common.Chance;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleView.Units;

/// <summary>Lets one of the fighters amuse itself now and then while nobody acts, and never the same one twice in a row.</summary>
public sealed class IdleManager : ComponentUnderProfiler
{
    private const float _minTime = 5;
    private const float _maxTime = 10;
    private const int Nobody = -1;

    private readonly List<UnitView> candidates = [];
    private double _activationTs;
    private int _lasUnitId = Nobody;

    public required GroundView groundView { get; init; }
    public bool isEnabled { get; set; }

    public void SetEnabled(bool val)
    {
        isEnabled = val;
        if (val)
            DoTimeCalculation();
    }

    /// <summary>Puts off the next idle movement, because something has happened on the field.</summary>
    public void DoTimeCalculation() => _activationTs = world.time.now + SharedRandomGenerator.self.Get(_minTime, _maxTime);

    protected override void Frame()
    {
        if (!isEnabled)
            return;
        if (_activationTs == 0)
            DoTimeCalculation();
        if (world.time.now <= _activationTs)
            return;
        PlaySomebody();
        DoTimeCalculation();
    }

    private void PlaySomebody()
    {
        candidates.Clear();
        foreach (Unit unit in groundView.match.aliveUnits)
            if (unit.id != _lasUnitId && groundView.GetUnitById(unit) is { isIdle: true } view)
                candidates.Add(view);
        _lasUnitId = Nobody;
        if (candidates.Count == 0)
            return;
        UnitView chosen = candidates.GetRandom();
        chosen.ShowFun();
        _lasUnitId = chosen.unit.id;
    }
}

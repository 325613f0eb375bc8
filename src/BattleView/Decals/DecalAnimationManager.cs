using Viruzurive.Common.Chance;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleView.Decals;

/// <summary>Lets the decals of the battlefield move one after the other, so that it lives without distracting.</summary>
public sealed class DecalAnimationManager : ComponentUnderProfiler
{
    /// <summary>The seconds between two animations.</summary>
    private const float _globalCooldown = 2;

    /// <summary>The seconds for which a decal rests after its animation.</summary>
    private const float _decalCooldown = 4;

    private readonly List<SimpleDecalBehavior> _decals = [],
        rested = [];
    private double _globalCooldownTs;

    /// <summary>Called once the ground has been created.</summary>
    public void Init()
    {
        Release();
        foreach (SimpleDecalBehavior decal in sceneObject.FindAll<SimpleDecalBehavior>())
            if (decal.isManaged)
                _decals.Add(decal);
    }

    public void Release() => _decals.Clear();

    protected override void Frame()
    {
        if (_decals.Count == 0 || world.time.now <= _globalCooldownTs)
            return;
        _globalCooldownTs = world.time.now + _globalCooldown;
        rested.Clear();
        foreach (SimpleDecalBehavior decal in _decals)
            if (!decal.isCooldown)
                rested.Add(decal);
        if (rested.Count > 0)
            rested.GetRandom().Play(_decalCooldown);
    }
}

using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Figures;

namespace Viruzurive.BattleView.Units;

/// <summary>
/// The look of a fighter: a figure seen from the front and one from behind, below one model, and the names of its movements.
/// </summary>
public abstract class UnitAnimatorBase : ComponentUnderProfiler
{
    /// <summary>The height in the world of a unit whose height is 1.</summary>
    public const float HeightOfOne = 123;

    public required JointedFigure _front { get; init; }
    public required JointedFigure _back { get; init; }

    public string _idle { get; init; } = "idle";
    public string _action { get; init; } = "action";
    public string _hit { get; init; } = "hit";
    public string _move { get; init; } = "move";
    public IReadOnlyList<string> _fun { get; init; } = ["fun"];

    /// <summary>
    /// The fighter's height, in units of <see cref="HeightOfOne"/>. Effects, bullets and floating texts are placed by it.
    /// </summary>
    public float physicalHeight { get; set; } = 1;

    /// <summary>Extra size of a titan's look, grave and marks.</summary>
    public float titanHeightMod { get; set; } = 1;

    public JointedFigure frontSkeletonAnimation => _front;
    public JointedFigure backSkeletonAnimation => _back;
    public float modelScale => Model.localScale.Y;

    /// <summary>The fighter's height in units of its model. Multiplied by the model's scale it is the height in the world.</summary>
    public float gameHeight => physicalHeight * HeightOfOne / modelScale;

    /// <summary>The object that carries both figures, and the effects that go with the fighter.</summary>
    public Transform Model => _front.transform.parent ?? throw new InvalidOperationException($"{this} has no model.");

    public string GetIdleAnimationName() => _idle;

    public string GetHitAnimationName() => _hit;

    public string GetMoveAnimationName() => _move;

    public string GetActionAnimationName() => _action;

    public IReadOnlyList<string> GetFunAnimationNames() => _fun;

    public void ShowFront() => (_front.sceneObject.active, _back.sceneObject.active) = (true, false);

    public void ShowBack() => (_front.sceneObject.active, _back.sceneObject.active) = (false, true);

    public void ModifyScale(float scaleMod)
    {
        Model.localScale *= scaleMod;
        physicalHeight *= scaleMod;
    }
}

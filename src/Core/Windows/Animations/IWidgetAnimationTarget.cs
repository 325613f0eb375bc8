namespace Viruzurive.Core.Windows.Animations;

/// <summary>The part of a window that an animation moves, scales or fades.</summary>
public interface IWidgetAnimationTarget
{
    void OnWidgetAnimationFinished(WidgetAnimationStage stage);

    /// <summary>The middle of the part in pixels of the screen, if its pivot is there.</summary>
    Vector3 position { get; set; }
    Vector3 scale { get; set; }

    /// <summary>The part's full size, which it has when no animation scales it.</summary>
    Vector3 maxScale { get; }
    float alpha { get; set; }

    /// <summary>The part's size in units of its canvas.</summary>
    Vector2 size { get; }

    /// <summary>The animation that moves the part now. It is kept here because windows share their animations.</summary>
    IAnimationController? controller { get; set; }
}

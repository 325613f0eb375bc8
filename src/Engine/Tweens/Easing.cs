namespace Viruzurive.Engine.Tweens;

/// <summary>How the speed of a tween changes over its time. View templates use the numbers.</summary>
public enum Easing
{
    Linear = 1,
    InSine = 2,
    OutSine = 3,
    InOutSine = 4,
    InQuad = 5,
    OutQuad = 6,
    InOutQuad = 7,
    InCubic = 8,
    OutCubic = 9,
    InOutCubic = 10,
}

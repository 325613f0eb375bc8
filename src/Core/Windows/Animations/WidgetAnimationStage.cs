/*
 * Tells AnimatedPart whether to deactivate the widget afterwards (Close) or activate it.
 */
namespace Viruzurive.Core.Windows.Animations;

public enum WidgetAnimationStage
{
    Open = 0,
    Close = 1,
}

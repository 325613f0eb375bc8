/*
 * The condition is asked again at each check, and an exception from it counts as the routine's
 * own.
 */
namespace Viruzurive.Engine.Routines;

internal sealed class WaitUntil(Func<bool> condition) : Wait
{
    public bool IsMet => condition();
}

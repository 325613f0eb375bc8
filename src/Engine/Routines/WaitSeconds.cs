/*
 * Holds just the length; Routine adds it to its own moment to get the due time.
 */
namespace Viruzurive.Engine.Routines;

internal sealed class WaitSeconds(float seconds, bool real) : Wait
{
    public float Length => seconds;
    public bool IsReal => real;
}

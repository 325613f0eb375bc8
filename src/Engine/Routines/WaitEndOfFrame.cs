/*
 * Carries no data; Routine recognises the type and resumes it only in the end-of-frame run.
 */
namespace Viruzurive.Engine.Routines;

internal sealed class WaitEndOfFrame : Wait;

/*
 * Selects which property of the target ClipLayer writes a track's value to.
 */
namespace Viruzurive.Engine.Clips;

internal enum ClipTrackKind
{
    Place,
    Scale,
    Turn,
    Opacity,
    Shown,
}

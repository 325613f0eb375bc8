using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Effects;

/// <summary>
/// One piece of an effect, its middle at 0,0, or its foot if it grows from the ground. It is seen for a moment only, so its outline alone
/// must say what it is.
/// </summary>
internal sealed record EffectPiece(string Name, Action<Pen> Draw);

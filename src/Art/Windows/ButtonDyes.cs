using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Windows;

/// <summary>The colours that tell one kind of button from another.</summary>
/// <param name="Ringed">Whether the button has a brass ring, which marks the main button of a window.</param>
internal sealed record ButtonDyes(SKColor Face, Tone Lip, Tone Light, bool Ringed = false);

using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Windows;

/// <summary>What tells one kind of button from another.</summary>
/// <param name="Ringed">Has a brass ring: the one thing to do in a window.</param>
internal sealed record ButtonDyes(SKColor Face, Tone Lip, Tone Light, bool Ringed = false);

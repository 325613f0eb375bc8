using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Spells;

/// <summary>
/// What a spell looks like on its button and in the book: a small scene on a round field, in a box that reaches 50 to each side.
/// </summary>
/// <param name="Ground">The colour of the field, which tells the element before the scene is recognised.</param>
internal sealed record SpellPicture(string Name, SKColor Ground, Action<Pen> Draw);

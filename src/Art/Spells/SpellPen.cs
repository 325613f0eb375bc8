/*
 * Places named effect pieces or any drawing action on a pen, moved, scaled, turned or mirrored,
 * for the spell scenes.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Fields.Effects;

namespace Viruzurive.Art.Spells;

/// <summary>Draws spells with the pieces that fly over the battlefield, so that players recognise the effect from the button.</summary>
internal static class SpellPen
{
    /// <summary>
    /// Keyed by name across all effect lists: a name used twice makes ToDictionary throw, and then
    /// no scene can use this class.
    /// </summary>
    private static readonly Dictionary<string, Action<Pen>> pieces = (
        (EffectPiece[])
            [
                .. FireEffects.All,
                .. WaterEffects.All,
                .. AirEffects.All,
                .. EarthEffects.All,
                .. HealingEffects.All,
                .. PoisonEffects.All,
                .. BlowEffects.All,
                .. SignEffects.All,
            ]
    ).ToDictionary(piece => piece.Name, piece => piece.Draw);

    /// <summary>
    /// The name is looked up only while drawing, so an unknown one throws KeyNotFoundException
    /// then, not when the spell lists are built.
    /// </summary>
    public static void Put(this Pen pen, string piece, float x, float y, float size = 1, float degrees = 0, bool mirrored = false) =>
        pen.Placed(x, y, () => pieces[piece](pen), size, degrees, mirrored);

    public static void Put(this Pen pen, Action<Pen> draw, float x, float y, float size = 1, float degrees = 0, bool mirrored = false) =>
        pen.Placed(x, y, () => draw(pen), size, degrees, mirrored);
}

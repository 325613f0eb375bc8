/*
 * Lists the sheets that PictureShelf serves by default, each tying a resource folder to a scale
 * rule and to the cache call that bakes its pictures.
 */
using Viruzurive.Art.Spells;
using Viruzurive.Art.Windows;

namespace Viruzurive.Game.Core.Pictures;

/// <summary>Every sheet of the game that is found by its path.</summary>
internal static class PictureSheets
{
    public const string Common = "Metagame/Sprites/UI/common";

    /// <summary>
    /// The folders must differ: PictureShelf uses them as dictionary keys, and a repeated one would
    /// throw.
    /// </summary>
    public static readonly PictureSheetSource[] All =
    [
        new(Common, WindowParts.ScaleFor, (baker, scale) => baker.cache.Get("windows", WindowParts.All, scale)),
        new("Atlas/Spells", WindowParts.ScaleFor, (baker, scale) => baker.cache.Get("spells", SpellBook.Buttons, scale)),
        new("Metagame/Sprites/UI/banners", WindowParts.ScaleFor, (baker, scale) => baker.cache.Get("banners", Banners.All, scale)),
        new("UI/SpellBig", WindowParts.ScaleFor, (baker, scale) => baker.cache.Get("spells-large", SpellBook.Pages, scale)),
    ];
}

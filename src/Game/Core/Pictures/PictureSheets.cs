using Viruzurive.Art.Windows;

namespace Viruzurive.Game.Core.Pictures;

/// <summary>Every sheet of the game that is found by its path.</summary>
internal static class PictureSheets
{
    public const string Common = "Metagame/Sprites/UI/common";

    public static readonly PictureSheetSource[] All =
    [
        new(Common, WindowParts.ScaleFor, (baker, scale) => baker.cache.Get("windows", WindowParts.All, scale)),
    ];
}

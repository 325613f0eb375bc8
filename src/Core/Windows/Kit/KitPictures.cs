using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Windows.Kit;

/// <summary>The kit's pictures by their names. A world without a screen has none, and nobody there misses them.</summary>
public static class KitPictures
{
    public static Sprite? Picture(this World world, string name) =>
        world.inlinePictures is null ? null : world.resources.LoadPicture($"{PictureSheets.Common}/{name}");

    /// <summary>The pictures of a control in its four usual states.</summary>
    public static ControlLook? Look(this World world, string name) => world.Look(name, name + "/over", name + "/pressed", name + "/off");

    public static ControlLook? Look(this World world, string normal, string over, string pressed, string off) =>
        world.inlinePictures is null
            ? null
            : new(world.Picture(normal)!, world.Picture(over)!, world.Picture(pressed)!, world.Picture(off)!);
}

/*
 * Sets up what a single window needs without a running game: the resources, the UIManager as
 * canvas and a sky. Derived pages only fill in Open, mostly with Make.
 */
using System.Runtime.InteropServices;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>A window of the game over an evening sky.</summary>
public abstract class WindowPage : GalleryPage
{
    /// <summary>
    /// The resources come first because the views are made from them by path.
    /// </summary>
    public sealed override void Build(Stage stage)
    {
        stage.machine.AddGameResources();
        UIManager manager = stage.world.MakeView<UIManager>("Metagame/UI/UIManager");
        AddSky(stage, manager.transform);
        Open(stage, manager.transform);
    }

    protected abstract void Open(Stage stage, Transform canvas);

    protected static T Make<T>(Stage stage, string path, Transform canvas)
        where T : class => stage.world.MakeView<T>(path, canvas);

    // The sky is a picture of a few pixels, stretched smoothly over the screen.
    private static void AddSky(Stage stage, Transform canvas)
    {
        uint[] colours = [0xFF8A6248, 0xFFB8845E, 0xFFD8B08C, 0xFFB8CCE8, 0xFF8AB4EC, 0xFF4E8C6C, 0xFF3C6C54];
        using PixelSheet sheet = new(1, colours.Length);
        // The colours are above int.MaxValue; the cast wraps and so keeps their bits.
        for (int y = 0; y < colours.Length; y++)
            Marshal.WriteInt32(sheet.At(0, y), (int)colours[y]);
        SceneObject sky = new("Sky", canvas, rectangle: true);
        sky.rectangle.Stretch();
        // The first sibling is drawn first, so the sky lies behind everything else on the canvas.
        sky.transform.SetAsFirstSibling();
        sky.Add(new RawImage { texture = stage.machine.batch.textures.Create(sheet, smooth: true) });
    }
}

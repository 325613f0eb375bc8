using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.BattleView.Effects;

namespace Viruzurive.Game.Start;

public static class MachineExtensions
{
    /// <summary>Lets the game's views be made on this machine: their templates, their pictures, and the icons in their texts.</summary>
    /// <param name="pictureFolder">Where drawn pictures are kept for the next start; beside the program if none is named. Others' files in it are deleted.</param>
    public static void AddGameResources(this Machine machine, string? pictureFolder = null)
    {
        pictureFolder ??= Path.Combine(AppContext.BaseDirectory, "pictures");
        machine.world.resources.Add(new ViewTemplates(typeof(MachineExtensions).Assembly));
        PictureBaker baker = new(pictureFolder);
        machine.world.resources.Add<Sprite>(new PictureShelf(machine.world, machine.batch.textures, baker));
        machine.world.resources.Add(new FigureShelf(machine.world, machine.batch.textures, baker));
        machine.world.resources.Add(new FlameTextures(machine.batch.textures));
        machine.world.resources.Add(new EffectBook());
        machine.world.inlinePictures = new TextPictures(machine.world.resources);
    }
}

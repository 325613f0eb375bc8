using Viruzurive.Art.Chapters;
using Viruzurive.BattleScene;
using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Grounds;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Metagame.Warmode.Map.Layout;
using Viruzurive.PlayerView.Chests.Opening;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Game.Start;

public static class MachineExtensions
{
    /// <summary>The view templates of every project that has views.</summary>
    public static ViewTemplates AllTemplates() =>
        new(
            typeof(GroundView).Assembly,
            typeof(SceneManager).Assembly,
            typeof(MetagameView).Assembly,
            typeof(CityBuilderView).Assembly,
            typeof(GameRunner).Assembly
        );

    /// <summary>Lets the game's views be made on this machine: their templates, their pictures, and the icons in their texts.</summary>
    /// <param name="pictureFolder">
    /// Where drawn pictures are kept for the next start; beside the program if null. All other files in this folder are deleted.
    /// </param>
    public static void AddGameResources(this Machine machine, string? pictureFolder = null)
    {
        pictureFolder ??= Path.Combine(AppContext.BaseDirectory, "pictures");
        machine.world.resources.Add(AllTemplates());
        PictureBaker baker = new(pictureFolder);
        machine.world.resources.Add<Sprite>(new PictureShelf(machine.world, machine.batch.textures, baker));
        machine.world.resources.Add(new FigureShelf(machine.world, machine.batch.textures, baker));
        machine.world.resources.Add(new FlameTextures(machine.batch.textures));
        machine.world.resources.Add(new EffectBook());
        MapLayoutFiles maps = new(machine.world.resources);
        machine.world.resources.Add<byte[]>(maps);
        machine.world.resources.Add<ProvincesViewLayout>(maps);
        machine.world.resources.Add<HoleShapes>(maps);
        machine.world.resources.Add<LandLife>(maps);
        machine.world.resources.Add(new ChestOpenings());
        machine.world.inlinePictures = new TextPictures(machine.world.resources);
    }
}

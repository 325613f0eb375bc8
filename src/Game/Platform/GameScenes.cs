using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start;
using Viruzurive.Metagame.Skirmish;

namespace Viruzurive.Game.Platform;

/// <summary>All scenes of the game by their names.</summary>
internal static class GameScenes
{
    /// <summary>Adds the main camera. Town and map set it up for themselves.</summary>
    public static void AddMainCamera() => new SceneObject("Camera") { tag = Camera.MainTag }.Add<Camera>();

    public static void Register(Machine machine, GamePlatform platform)
    {
        machine.world.scenes.Register(StartScene.Name, () => StartScene.Build(machine, platform));
        machine.world.scenes.Register(GameFlow.MainMenuScene, () => Array.Empty<object>());
        BattleScenes.Register(machine, platform);
        machine.world.scenes.Register(GameRunner.MetagameScene, () =>
        {
            AddMainCamera();
            return Array.Empty<object>();
        });
    }
}

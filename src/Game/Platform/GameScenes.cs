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
        BattleScenes.Register(machine, platform);
        // From the menu of battles, too, the player goes on into the town and to the map.
        foreach (string scene in (string[])[GameRunner.MetagameScene, GameFlow.MainMenuScene])
            machine.world.scenes.Register(scene, () =>
            {
                AddMainCamera();
                return Array.Empty<object>();
            });
    }
}

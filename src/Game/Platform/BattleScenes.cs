/*
 * Sets up the scene in which battles are played. Register only leaves a builder under
 * SceneManager.SceneName; Build then loads the battle content, makes the cameras and the canvas
 * with its views, and at last the SceneManager, which is handed all of them. The order follows
 * from that: whatever the SceneManager takes must exist before it.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleScene.Hud;
using Viruzurive.BattleScene.Speech;
using Viruzurive.BattleScene.Tools;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Game.Platform;

/// <summary>The scene of every battle: two cameras, an empty interface, and the host that fills them.</summary>
public static class BattleScenes
{
    /// <summary>The order of the battle's own canvas, which lies below the windows.</summary>
    private const int CanvasOrder = -10;

    /// <summary>
    /// Far away from the main camera at the origin, so that the two cameras look at different parts
    /// of the world.
    /// </summary>
    private static readonly Vector3 effectsPlace = new(-10000, -10000, 0);

    public static void Register(Machine machine, GamePlatform platform) =>
        machine.world.scenes.Register(SceneManager.SceneName, () => Build(machine, platform));

    /// <summary>
    /// As an iterator it does nothing when called; the work starts when the result is stepped
    /// through.
    /// </summary>
    private static IEnumerable Build(Machine machine, GamePlatform platform)
    {
        World world = machine.world;
        BattleContent content = BattleContent.Load(platform.content);
        SceneCameras cameras = new(
            AddCamera("Camera", 0, Vector3.Zero, Camera.MainTag),
            AddCamera("EffectCamera", 1, effectsPlace, tag: "")
        );
        SceneObject canvas = new("BattleUI", rectangle: true);
        canvas.Add(new CanvasRoot { order = CanvasOrder });
        // The speech view, the notifications and the turn timer are children of the canvas, so the
        // canvas must be there first.
        UiManager uiManager = canvas.Add(
            new UiManager
            {
                ScenarioSpeechView = new ScenarioSpeechViewTemplate().Instantiate(canvas.transform),
                Notification = new NotificationsTemplate().Instantiate(canvas.transform),
                TurnTimeOutAction = canvas.transform.AddTurnTimer(),
            }
        );
        SceneManager scene = new SceneObject("SceneManager").Add(
            new SceneManager
            {
                gameService = new(content, BattleNumbers.Read(platform.content)),
                services = new(
                    new(world.resources, new(machine, new(platform.pictureFolder))),
                    new PlaylistAudioPlayer(platform.sound, platform.preferences),
                    platform.preferences,
                    () => (float)world.time.realNow
                ),
                preferences = platform.preferences,
                uiManager = uiManager,
                cameras = cameras,
            }
        );
        // Comes after the SceneManager is added, since the cheats need both the finished scene and
        // its hud.
        if (platform.isDevelopment)
            scene.uiGameHud.AddCheats(scene.sceneObject.Add(new GameCheats { scene = scene }));
        // No step is yielded before this, so the whole scene is built in one go; the statement is
        // what makes the method an iterator.
        yield break;
    }

    private static Camera AddCamera(string name, int depth, Vector3 place, string tag)
    {
        SceneObject eye = new(name) { tag = tag };
        eye.transform.position = place;
        // The camera at depth 0 clears to opaque black, any other to a background with alpha 0, so
        // that the effects don't bring a black ground of their own.
        return eye.Add(new Camera { depth = depth, backgroundColor = new(0, 0, 0, depth == 0 ? 1 : 0) });
    }
}

/*
 * Builds a battle in its constructor without the game's usual start: first the service and the
 * match, then the ground with its units and tokens, and last the cameras. Each step needs what the
 * earlier ones made. Nothing here moves the match on, so a page that uses it acts through the
 * context, the ground and the camera.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Routines;
using Viruzurive.Common.Stores;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.BattleScene.Cameras;
using Viruzurive.Game.BattleView.Grounds;
using Viruzurive.Game.BattleView.Pictures;
using Viruzurive.Game.BattleView.Units;

namespace Viruzurive.Gallery.Pages;

/// <summary>A battle on one of the game's maps, seen by its cameras. Nobody leads it: whoever shows something of it says what happens.</summary>
public sealed class SampleBattle
{
    private static readonly string[] ours = ["WREN", "ALDOUS", "MIRELLE"];
    private static readonly string[] theirs = ["VILLAGE_GUARD", "ASH_WITCH", "DRUM_ORC"];

    public SampleBattle(Stage stage, string map)
    {
        IPreferences preferences = new EmptyPreferences();
        // The service is held in a static property, so one left by an earlier battle is cleared
        // before the new one starts.
        GameService.Get = null;
        new GameService(BattleContent.Load(stage.world.resources.content), new BattleGameConfig()).Start();
        // The spreads copy the names, so that a change to the config's teams can't reach the
        // shared arrays.
        LevelConfig level = new() { levelName = map, player = [.. ours], enemy = [.. theirs] };
        // The fixed seed gives this generator the same sequence in each run, which keeps pictures
        // of the battle comparable.
        Match match = GameService.GameControl.CreateMatch(context, level, GroundJson.Load(stage.world.resources.content, map), save: null, new RandomGenerator(7));
        GameService.GameControl.PrepareTeamsAndMapForStart(context, null, preferences);

        BattlePictures pictures = new(stage.machine, new(Path.Combine(AppContext.BaseDirectory, "pictures")));
        ground = new SceneObject("ground").Add(new GroundView { resources = new(stage.world.resources, pictures) });
        // Runs the whole routine at once, so that the ground has its content before units and
        // tokens are put on it.
        ground.CreateContent(match).RunCoroutineWithoutYields();
        ground.CreateParallaxPlayers(ground.transform);
        foreach (Unit unit in match.units)
        {
            UnitView view = ground.CreateUnit(unit);
            view.InitView(unit);
            view.Init();
            view.SetPos(unit.pos);
        }
        // Tokens get their views from the match's cells, and cells without one are passed over.
        foreach (GroundCell cell in match.ground.cells)
            if (cell.token is { } token) ground.CreateToken(token).SetPos(token.pos);

        Camera seeing = new SceneObject("camera") { tag = Camera.MainTag }.Add<Camera>();
        // Only the camera above has the main tag. This one has a depth of its own, and GameCamera
        // is given both.
        Camera effects = new SceneObject("effect camera").Add(new Camera { depth = 1, backgroundColor = default });
        camera = new SceneObject("host").Add(new GameCamera { sceneCamera = seeing, effectCamera = effects, ground = match.ground, preferences = preferences });
        // Comes last, because the bounds are asked of a camera that already has its ground.
        camera.LookAtInstant(new(camera.GetBoundings().Middle, 0));
    }

    public Context context { get; } = new();
    public GroundView ground { get; }
    public GameCamera camera { get; }
}

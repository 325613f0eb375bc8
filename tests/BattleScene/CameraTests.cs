/*
 * Checks where the camera looks and what remains visible around the HUD. The tests put the camera
 * or a unit in a chosen place, let the stage run, and then ask SelectionManager or compare camera
 * positions taken before and after. Where a test expects the camera to bring somebody into view,
 * it first makes sure that he is hidden, since the final check would prove nothing otherwise.
 * Waiting for ControlPlayer's WAIT state marks the moment when the player may act.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleScene.Hud;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleView.Cameras;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Units;
using Viruzurive.Common.Content;

namespace Viruzurive.Tests.BattleScene;

/// <summary>What the player has to see is not behind the HUD.</summary>
public sealed class CameraTests
{
    private static readonly string[] heroes = ["MOREL", "WREN", "ALDOUS"];

    public static TheoryData<string> Maps =>
        [.. Directory.GetFiles(ContentFolder.Find().PathOf("Configs/Maps")).Select(path => Path.GetFileNameWithoutExtension(path)).Order()];

    [Theory]
    [MemberData(nameof(Maps))]
    public void Wherever_somebody_stands_the_camera_can_show_him_whole(string map)
    {
        using BattleStage battle = new(
            new()
            {
                levelName = map,
                player = heroes,
                enemy = ["SQUIRE", "BANDIT", "POACHER"],
            },
            starts: false
        );
        SceneManager scene = battle.Scene;
        UiGameHud hud = scene.uiGameHud;
        // Both ends of the zoom range are tried, and the whole walk over the cells is repeated for
        // each.
        foreach (float cells in (float[])[scene.gameCamera.minZoomValue, scene.gameCamera.maxZoomValue])
        {
            scene.gameCamera.zoomValue = cells;
            SelectionManager.InitialCameraFocus();
            battle.Post();
            // On some maps the team stands all around the enemy, and no view holds all of it.
            bool fits = SelectionManager.LookAtTeam(
                [.. scene.match.team1.units.Select(unit => unit.cell!)],
                hud.GetVisualRectSize() * .9f,
                out _
            );
            // The opening view is judged just where LookAtTeam reports that the team fits into
            // nine tenths of the size given by the HUD. The other maps still go through the check
            // cell by cell below.
            if (fits)
                Assert.All(scene.match.team1.units, unit =>
                    Assert.True(IsFree(scene.groundView.GetUnitById(unit)!), $"{unit.name} is hidden at the start.")
                );

            UnitView somebody = scene.groundView.GetUnitById(scene.match.team1.units[0])!;
            // Read before the loop moves the view about, because the view has to return here
            // afterwards.
            IntVector2 own = somebody.unit.pos;
            foreach (GroundCell cell in scene.match.ground.cells.Where(cell => cell.IsPassable(true)))
            {
                // One view is carried over all passable cells, with the camera centred on each.
                // Near the border the camera may be unable to centre, and there the HUD is most
                // likely to cover the unit.
                somebody.SetPosVisual(cell.pos);
                scene.gameCamera.LookAtInstant(GroundView.CellToWorldCenter(cell.pos, 0));
                battle.Post();
                Assert.True(
                    IsFree(somebody) && SelectionManager.IsCameraFocusObjectVisible(somebody.unit),
                    $"Who stands on {cell.pos} is hidden."
                );
            }
            // Without this the second zoom pass would judge the opening view with this unit on the
            // last cell of the walk.
            somebody.SetPosVisual(own);
        }

        // Feet and head are tested as two points. The feet must keep 39 units from the edges, so a
        // view of 1280 by 720 leaves them 39 to 1241 across and 39 to 681 down, while the head may
        // come right up to the edge. Neither point may lie within a HUD part.
        bool IsFree(UnitView view)
        {
            Vector2 feet = ToScreen(view.transform.position),
                head = ToScreen(view.topPosition);
            Rectangle screen = new(0, 0, battle.Stage.world.view.width, battle.Stage.world.view.height);
            return screen.Grown(-39).Contains(feet)
                && screen.Contains(head)
                && !hud.parts.Any(part => UiGameHud.GetScreenRect(part) is var place && (place.Contains(feet) || place.Contains(head)));
        }

        Vector2 ToScreen(Vector3 place) => scene.cameras.main.WorldToScreen(new(place.X, place.Y));
    }

    [Fact]
    public void After_a_cast_the_camera_comes_back_to_who_is_at_turn()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["MOREL"],
                enemy = ["SQUIRE"],
            }
        );
        SceneContext context = battle.Scene.context;
        GameCamera camera = battle.Scene.gameCamera;
        battle.RunUntil(() => context.control is ControlPlayer { state: ControlPlayer.State.WAIT });
        camera.zoomValue = camera.minZoomValue;
        Unit unit = context.activeUnit!;
        // Plenty of each element, so that a lack of them is not what stops the cast.
        unit.fire = unit.air = unit.earth = unit.water = 20;
        context.OnUseSpell(unit, unit.GetSpellById("MOREL_SOUP")!);
        // The spell may first ask for a target, and then a tap on the caster's own cell answers.
        // Either way the control has to be in SPELL afterwards.
        if (context.control is ControlPlayer { state: ControlPlayer.State.SPELL_TARGET })
            battle.Tap(unit.pos);
        Assert.Equal(ControlPlayer.State.SPELL, ((ControlPlayer)context.control!).state);
        battle.Run(1);
        // The camera is pushed to the upper corner of its bounds while the cast is still going on.
        // The next assertion proves that the unit is out of view, so seeing him at the end means
        // that the camera came back.
        camera.LookAtInstant(new(camera.GetBoundings().Upper, 0));
        battle.Post();
        Assert.False(SelectionManager.IsCameraFocusObjectVisible(unit));
        battle.RunUntil(() => context.control is ControlPlayer { state: ControlPlayer.State.WAIT });
        battle.Run(1);
        Assert.True(SelectionManager.IsCameraFocusObjectVisible(unit));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_spell_of_the_book_moves_the_field_only_to_a_hidden_target(bool targetIsHidden)
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["MOREL"],
                enemy = ["SQUIRE"],
            }
        );
        SceneContext context = battle.Scene.context;
        GameCamera camera = battle.Scene.gameCamera;
        Await();
        battle.Run(1);
        SpellBookUnit book = battle.Scene.match.team1.spellBook!;
        book.earth = 20;
        if (targetIsHidden)
        {
            // Zoomed to the minimum and centred on the player's own unit, the view is the case in
            // which the field has to move. In the other case it stays as the start of the turn
            // left it.
            camera.zoomValue = camera.minZoomValue;
            camera.LookAtInstant(GroundView.CellToWorldCenter(battle.Scene.match.team1.units[0].pos, 0));
        }
        Vector3 before = camera.viewPos;
        float farthest = 0;
        context.OnUseBookSpell(book.team, book.spellBookSpells.Find(known => known.id == "BOOK_LONG_QUAKE")!);
        // The distance is measured inside the condition, which is evaluated again and again during
        // the run, so a camera that goes to the target and returns is noticed too. Comparing the
        // positions before and after would miss that.
        battle.RunUntil(() =>
        {
            farthest = MathF.Max(farthest, Vector3.Distance(before, camera.viewPos));
            return context.control is ControlPlayer { state: ControlPlayer.State.WAIT };
        });
        battle.Run(.5f);
        // Up to one cell height of drift counts as standing still. A farthest distance of half a
        // cell gives false, which is right for a visible target and wrong for a hidden one.
        Assert.Equal(targetIsHidden, farthest > GroundView.CellHeight);
        Assert.True(SelectionManager.IsCameraFocusObjectVisible(context.activeUnit!));

        void Await() => battle.RunUntil(() => context.control is ControlPlayer { state: ControlPlayer.State.WAIT });
    }

    /// <summary>The player may click again before his unit has taken its last step, so the field must not move under his click.</summary>
    [Fact]
    public void While_one_walks_in_sight_the_field_stands_still()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["SQUIRE"],
            }
        );
        SceneManager scene = battle.Scene;
        scene.gameCamera.zoomValue = scene.gameCamera.minZoomValue;
        for (int turns = 0; turns < 5; turns++)
        {
            Await();
            battle.Run(1);
            // Refilled in every turn: the two moves are for the two taps below, each of which goes
            // to a neighbouring cell.
            Unit wren = scene.context.activeUnit!;
            (wren.air, wren.earth, wren.move) = (9, 9, 2);
            // The view is arranged for the coming steps and given a second to settle before its
            // position is taken. Measured earlier, this movement would look like one caused by the
            // walk.
            SelectionManager.LookWhereStepsLead(wren);
            battle.Run(1);
            Vector3 before = scene.gameCamera.viewPos;
            for (int steps = 0; steps < 2; steps++)
            {
                // Of the neighbours that can be entered, the one nearest to the enemy is tapped,
                // so the unit wanders across the field over the turns.
                battle.Tap(
                    wren.pos.GetNeighbours()
                        .Where(scene.match.ground.IsUnitPassable)
                        .MinBy(pos => (pos - scene.match.team2.units[0].pos).IsoLength())
                );
                Await();
                battle.Run(.5f);
                // Both steps are compared with the same position from before the first, and
                // exactly, so small shifts cannot add up unnoticed.
                Assert.Equal(before, scene.gameCamera.viewPos);
            }
            scene.uiGameHud.TurnEndInstant();
            battle.Run(1);
        }

        void Await() => battle.RunUntil(() => scene.context.control is ControlPlayer { state: ControlPlayer.State.WAIT });
    }

    /// <summary>The camera moves no further than it must: players lose their bearings when the board jumps at every turn.</summary>
    [Fact]
    public void Whoever_is_hidden_is_brought_into_view_by_the_shortest_way()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "forge_mouth",
                player = ["MOREL"],
                enemy = ["SQUIRE"],
            },
            starts: false
        );
        SceneManager scene = battle.Scene;
        GameCamera camera = scene.gameCamera;
        camera.zoomValue = camera.minZoomValue;
        // Enemy, own unit, enemy again: looking at one takes the other out of view, which the
        // first assertion in the loop relies on.
        foreach (Unit unit in (Unit[])[scene.match.team2.units[0], scene.match.team1.units[0], scene.match.team2.units[0]])
        {
            Vector3 before = camera.GetWorldPos();
            Assert.False(SelectionManager.IsCameraFocusObjectVisible(unit));
            Look();
            Assert.True(SelectionManager.IsCameraFocusObjectVisible(unit));
            Vector3 after = camera.GetWorldPos(),
                unitPlace = GroundView.CellToWorldCenter(unit.pos, 0);
            // Centring on the unit would cover the whole distance to him, and the camera must stay
            // more than a cell height below that. If he is 10 away and a cell is 1 high, it may
            // move less than 9.
            Assert.True(Vector3.Distance(before, after) < Vector3.Distance(before, unitPlace) - GroundView.CellHeight);
            // He is in view now, so a second look must leave the camera exactly where it is.
            Look();
            Assert.Equal(after, camera.GetWorldPos());

            void Look()
            {
                SelectionManager.LookAtUnit(unit);
                battle.Run(1);
            }
        }
    }

    [Fact]
    public void What_lies_over_the_field_follows_the_windows_shape()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["MOREL"],
                enemy = ["SQUIRE"],
            },
            starts: false
        );
        UiGameHud hud = battle.Scene.uiGameHud;
        // The scale at the stage's first size is the measure. A narrower window must shrink it,
        // and going back to 1280 by 720 must restore it exactly, so the scale has to follow from
        // the present shape and not pile up over resizes.
        float wide = hud.initiativeArea.localScale.X;
        battle.Stage.Resize(960, 720);
        Assert.True(hud.initiativeArea.localScale.X < wide);
        battle.Stage.Resize(1280, 720);
        Assert.Equal(wide, hud.initiativeArea.localScale.X);
    }
}

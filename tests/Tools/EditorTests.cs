/*
 * Works the developers' editors through a Stage, by clicks, drags, keys and the wheel, and reads
 * the outcome from the editor's objects. Tests that save give the editor a changed copy of the
 * content, then compare the written file or open a BattleStage on the same copy to see what
 * arrived. OpenEffects and OpenHeights build a page and hand out its editor. Commands and heroes
 * come from the static GameService, which is asked only once a stage or a battle has been built.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleScene;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Units;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Editors;
using Viruzurive.Gallery.Pages.Lessons;
using Viruzurive.Gallery.Pages.Tools;
using Viruzurive.Metagame.Skirmish;
using Viruzurive.PlayerView.Messages.Comics;
using Viruzurive.Tests.BattleScene;
using Viruzurive.Tests.Engine.Sound;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Tools;

/// <summary>What a developer drags in an editor must be at its new place in the next battle.</summary>
public sealed class EditorTests
{
    private const string Commands = "Configs/Commands.json",
        Spells = "Configs/SpellsConfig.json",
        Wren = "figures/wren.json";

    [Fact]
    public void A_moved_effect_sits_there_in_the_next_battle()
    {
        using FreshFolder folder = new();
        ContentFolder content = Copy(folder, Commands);
        Vector2 front,
            back;
        // The editor's stage ends with this block. Only the two offsets are carried over, to be
        // compared with what the battle makes of the saved file.
        using (Stage stage = OpenEffects(content, "WREN", "WREN_LEAF_STEP", out ParticleEditor editor, out Command step))
        {
            // An effect has to be selected before its handle can be dragged. The first one hangs
            // on the caster, the second on the target.
            editor.SelectSpellFx(step.casterFx);
            front = Drag(editor.caster, new(30, 50), () => step.casterFx!.offsetFront);
            editor.SelectSpellFx(step.operationFxs![1]);
            back = Drag(editor.target, new(-40, 20), () => step.operationFxs[1]!.offsetBack);
            editor.ChangeHero(GameService.HeroManager.GetById("MOSSBACK")!); // what isn't saved yet waits
            Click(stage, "Save...");
            // 'Save...' hides the editor, and the click on 'Save' brings it back.
            Assert.False(editor.sceneObject.active);
            Click(stage, "Save");
            Assert.True(editor.sceneObject.active);

            // Drags the handle of the selected effect on the given unit and returns the offset
            // this leads to. The step before lets the handle move to the effect just selected, the
            // one after lets the drag take effect. Afterwards the handle must have followed the
            // mouse to within half a unit, and the offset must have changed.
            Vector2 Drag(UnitDesc unit, Vector2 way, Func<Vector2> place)
            {
                stage.Step();
                Vector2 from = place();
                Vector3 handle = unit.offsetHandle!.transform.position;
                // The handle's place is counted from the middle of the view, the mouse from its
                // corner, so half the size is added. In a view of 1000 by 700, a handle at (10,
                // 20) is gripped at (510, 370).
                Vector2 at = new Vector2(handle.X, handle.Y) + stage.world.view.size / 2;
                stage.Drag(at, at + way);
                stage.Step();
                Assert.Equal(handle + new Vector3(way, 0), unit.offsetHandle.transform.position, static (a, b) =>
                    Vector3.Distance(a, b) < .5f
                );
                Assert.NotEqual(from, place());
                return place();
            }
        }
        string[] before = File.ReadAllLines(ContentFolder.Find().PathOf(Commands)),
            after = File.ReadAllLines(content.PathOf(Commands));
        // Both effects belong to the same command, and a command takes up one line, so saving may
        // change no more than that.
        Assert.Single(before.Zip(after), static pair => pair.First != pair.Second);

        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["BANDIT"],
            },
            starts: false,
            content: content
        );
        // Fetched again rather than taken from step, so that the offsets are those the battle has
        // read.
        Command saved = GameService.CommandManager.GetById("WREN_LEAF_STEP")!;
        UnitView wren = battle.Scene.groundView.GetUnitById(battle.Scene.match.team1.units[0])!;
        AssertPlace(front, new(0, -1), saved.casterFx!);
        AssertPlace(back, new(0, 1), saved.operationFxs![1]!);

        // The direction decides which offset counts: (0, -1) must use offsetFront, (0, 1)
        // offsetBack. 40 units in the editor are one in the battle, so a drag to 30 is seen at
        // 0.75. The height comes on top of the offset that the effect has for this unit.
        void AssertPlace(Vector2 wanted, IntVector2 looking, FxDesc effect)
        {
            wren.SetDir(looking);
            Vector3 seen = GameService.ParticleManager.Play(wren, effect, manuallyDestroy: true, wren)!.GetOwner().transform.localPosition;
            Vector2 height = effect.GetHeightOffset(wren.animator.gameHeight);
            Assert.Equal(wanted.X / 40, seen.X, .01f);
            Assert.Equal(wanted.Y / 40 + height.Y, seen.Y, .01f);
        }
    }

    /// <summary>
    /// The orders go to the three effects on the target, with delays of 0.3, 0.5 and 0.1 seconds.
    /// With '1 1 2' the first two count from the start, and the third waits for the later of them:
    /// 0.5 + 0.1 = 0.6. With '1 3 3' nobody has order 2, and only the first is expected. A selected
    /// effect on the target plays alone after the caster's, at its own delay.
    /// </summary>
    [Theory]
    [InlineData("1 1 2", "", "0 at 0.3, 1 at 0.5, 2 at 0.6")]
    [InlineData("1 3 3", "", "0 at 0.3")]
    [InlineData("1 1 2", "caster", "")]
    [InlineData("1 1 2", "target", "1 at 0.5")]
    public void Effects_on_the_target_play_in_their_order(string orders, string selected, string expected)
    {
        using FreshFolder folder = new();
        string spells = File.ReadAllText(ContentFolder.Find().PathOf(Spells));
        // The search starts at the spell's id and goes on from each number found, so it hits the
        // orders that follow this id, one after another.
        int at = spells.IndexOf("\"id\": \"ZAFIRA_MIRAGE\"", StringComparison.Ordinal);
        foreach (string order in orders.Split(' '))
        {
            at = spells.IndexOf("\"order\": ", at, StringComparison.Ordinal) + "\"order\": ".Length;
            // Exactly one character is exchanged, so the old and the new order must both have a
            // single digit.
            spells = spells[..at] + order + spells[(at + 1)..];
        }
        ContentFolder content = new ChangedContent(folder.path, Spells, spells).Folder;
        using Stage stage = OpenEffects(content, "ZAFIRA", "ZAFIRA_MIRAGE", out ParticleEditor editor, out Command mirage);
        (mirage.casterFx, mirage.operationFxs) = (new() { id = "net" }, [Late(.3f), Late(.5f), Late(.1f)]);
        editor.SelectSpellFx(
            selected switch
            {
                "caster" => mirage.casterFx,
                "target" => mirage.operationFxs[1],
                _ => null,
            }
        );
        List<string> seen = [];
        // The caster's effect counts as known from the start, so seen lists just those on the
        // target, each when it first appears.
        HashSet<FxDesc> known = [mirage.casterFx];
        stage.Press((Key)'w');
        // Holds for all four cases: right after the key the caster's effect plays, and nothing
        // else yet.
        Assert.Equal(mirage.casterFx, Assert.Single(editor.playing).fxDesc);
        // A second and a half is well beyond the latest expected start at 0.6, so an effect that
        // shouldn't come has time to show up.
        for (double start = stage.world.time.now; stage.world.time.now < start + 1.5; stage.Step())
            foreach (ParticleDescription effect in editor.playing)
                if (known.Add(effect.fxDesc!))
                    seen.Add(
                        FormattableString.Invariant($"{mirage.operationFxs.IndexOf(effect.fxDesc)} at {stage.world.time.now - start:0.0}")
                    );
        Assert.Equal(expected, string.Join(", ", seen));

        static FxDesc Late(float seconds) => new() { id = "net", delay = seconds };
    }

    [Fact]
    public void An_effect_plays_on_the_side_from_which_the_caster_is_seen()
    {
        using Stage stage = OpenEffects(ContentFolder.Find(), "WREN", "WREN_LEAF_STEP", out ParticleEditor editor, out Command step);
        step.chooseTargetFx = new()
        {
            id = "net",
            offsetFront = new(40, 0),
            offsetBack = new(0, 80),
        };
        editor.SelectSpellFx(step.chooseTargetFx);
        // With 40 editor units to one, 'q' must use offsetBack, whose 80 give a height of 2, and
        // mirror the effect on the target. 'w' must use offsetFront, whose 40 give 1 to the side,
        // on the caster and not mirrored.
        foreach (
            (char key, UnitDesc by, Vector3 place, float mirrored) in (ReadOnlySpan<(char, UnitDesc, Vector3, float)>)
                [('q', editor.target, new(0, 2, 0), -1), ('w', editor.caster, new(1, 0, 0), 1)]
        )
        {
            stage.Press((Key)key);
            // The effect of the first key is still playing when the second is pressed, so the
            // latest one is taken.
            Transform owner = editor.playing[^1].GetOwner().transform;
            Assert.Equal((by.animator.Model, place, mirrored), (owner.parent, owner.localPosition, MathF.Sign(owner.localScale.X)));
        }
        Assert.Equal(2, editor.playing.Count); // nothing else of the spell
    }

    [Fact]
    public void The_view_moves_and_zooms_within_limits_and_not_below_a_panel()
    {
        using Stage stage = OpenEffects(ContentFolder.Find(), "WREN", "WREN_LEAF_STEP", out ParticleEditor editor, out _);
        Vector2 scene = new(500, 680),
            panel = new(2, 300); // between the list and the window's edge
        stage.Drag(scene, new(300, 680)); // 25 pixels a step; the panel ends at 350
        // The drag goes 200 pixels to the left, but the last 50 lie over the panel. Only the way
        // from 500 to 350 moves the view.
        Assert.Equal(new(150, 0), editor.viewPos);
        stage.Drag(panel, new(2, 500));
        Wheel(panel, 10);
        // Neither the drag nor the ten notches over the panel may have changed anything.
        Assert.Equal((new Vector2(150, 0), 1), (editor.viewPos, editor.viewZoom));
        Wheel(scene, 1);
        // One notch on the scene adds a tenth to the zoom of 1.
        Assert.Equal(1 + 6 / 60f, editor.viewZoom, .001f);
        AssertLimits(.1f, 10);
        Click(stage, "In-game camera");
        // The in-game camera allows less: from about 0.387 to about 0.645, instead of 0.1 to 10.
        AssertLimits(720 / 1860f, 720 / 1116f);

        // Turns the wheel much further than the range is wide, first down and then up, so that the
        // zoom is stopped by its limit and not by the end of the turning.
        void AssertLimits(float least, float most)
        {
            Wheel(scene, -200);
            Assert.Equal(least, editor.viewZoom, .0001f);
            Wheel(scene, 200);
            Assert.Equal(most, editor.viewZoom, .0001f);
        }

        void Wheel(Vector2 at, float notches) => stage.Wheel(at, notches);
    }

    [Fact]
    public void A_copied_spell_gives_another_one_its_look_and_nothing_else()
    {
        using Stage stage = OpenEffects(ContentFolder.Find(), "ANKHAR", "ANKHAR_BRAND", out ParticleEditor editor, out Command brand);
        Command tithe = GameService.CommandManager.GetById("ANKHAR_TITHE")!;
        (brand.bulletDelayMax, tithe.bulletDelayMax) = (.9f, .2f);
        // There is nothing to paste until a spell has been copied, so the button mustn't exist
        // yet.
        Assert.Null(stage.world.scenes.FindObject("P ANKHAR_TITHE"));
        Click(stage, "C ANKHAR_BRAND");
        Click(stage, "P ANKHAR_TITHE");
        // Pasting also makes the other spell the active one. The two delays were set apart above,
        // so the 0.2 shows that the delay isn't copied along with the look.
        Assert.Equal(("ANKHAR_TITHE", CommandPlayScenario.fireball, .2f), (editor.activeSpell, tithe.scenario, tithe.bulletDelayMax));
        Assert.True(tithe.bulletFx!.Compare(brand.bulletFx) && tithe.operationFxs![1]!.Compare(brand.operationFxs![1]));
        // The effects are equal but must be separate objects, or a later change to one spell would
        // change the other as well.
        Assert.NotSame(brand.bulletFx, tithe.bulletFx);
    }

    [Fact]
    public void A_moved_mark_hangs_there_in_the_next_battle()
    {
        using FreshFolder folder = new();
        ContentFolder content = Copy(folder, Wren);
        // A factor, not a height: the mark's height after the drag divided by the one before.
        float saved;
        using (Stage stage = OpenHeights(content, out HeightEditor editor))
        {
            editor.ChooseModel("wren");
            stage.Step();
            float before = editor.physicalHeight;
            // The line's place is known in the editor's scene, but Drag wants a point on the
            // screen, so the camera converts it.
            Vector2 line = editor.field.camera.WorldToScreen(new(editor.back.unitHeight.position.X, editor.back.unitHeight.position.Y));
            stage.Drag(line, line + new Vector2(0, 40));
            saved = editor.physicalHeight / before;
            editor.Save();
            editor.Save(); // replaces what it wrote
        }
        // Makes sure that the drag has really raised the mark; with a factor near 1 the comparison
        // with the battle would prove little.
        Assert.InRange(saved, 1.1f, 2);
        Assert.Single(File.ReadAllLines(content.PathOf(Wren)), static line => line.Contains("markHeight"));
        // Compares two battles, one with the saved content and one with the real one. Their
        // quotient must be the editor's factor, whatever units the two sides measure in.
        Assert.Equal(saved, PlayWith(content) / PlayWith(ContentFolder.Find()), .01f);
        // A factor of 1 is the usual height and needs no entry, so the file must again be the same
        // as the real one, character by character.
        ContentWriter.SaveMarkHeight("wren", 1, content);
        Assert.Equal(File.ReadAllText(ContentFolder.Find().PathOf(Wren)), File.ReadAllText(content.PathOf(Wren)));

        // Opens a battle on the given content and returns the height that the first unit of the
        // player's team has there.
        static float PlayWith(ContentFolder content)
        {
            using BattleStage battle = new(
                new()
                {
                    levelName = "meadow_ford",
                    player = ["WREN"],
                    enemy = ["BANDIT"],
                },
                starts: false,
                content: content
            );
            return battle.Scene.groundView.GetUnitById(battle.Scene.match.team1.units[0])!.animator.physicalHeight;
        }
    }

    [Fact]
    public void Only_a_titan_is_enlarged_and_stands_on_more_cells()
    {
        using Stage stage = OpenHeights(ContentFolder.Find(), out HeightEditor editor);
        HeightEditorScene scene = editor.front;
        scene.SetupData("wren", isFront: true);
        // OpenHeights has already opened the editor, so setting up a figure must not leave an
        // earlier one beside it.
        Assert.Single(scene.unitRoot.children, static child => child.sceneObject.Find<UnitAnimator>() is not null);
        // The scale before any change, by which AssertSeen measures the later ones.
        float usual = scene.unitAnimator.modelScale;

        // Without isTitan neither the factor 3 nor the larger placement may count: the size stays
        // 2, the height 1.5 * 123 = 184.5, and one cell is shown. With it, they become 2 * 3 = 6
        // and 184.5 * 3 = 553.5.
        scene.UpdateAll(2, 1.5f, 3, isTitan: false, TitanPlacement.CELL_2x2);
        AssertSeen(TitanPlacement.CELL_1x1, 2, 1.5f * 123);
        Vector3 alone = scene.unitRoot.position;
        scene.UpdateAll(2, 1.5f, 3, isTitan: true, TitanPlacement.CELL_2x2);
        AssertSeen(TitanPlacement.CELL_2x2, 6, 1.5f * 123 * 3);
        Vector3 wide = scene.unitRoot.position;
        Assert.Equal(new(143, 0, 0), wide - alone);

        // A placement that has no cells in the scene must do no harm: the figure stays where it
        // stood last, and no cells are shown.
        scene.titanCells.RemoveAll(static cells => cells.placement == TitanPlacement.CELL_1x2);
        scene.UpdateAll(1, 1, 1, isTitan: true, TitanPlacement.CELL_1x2);
        Assert.Equal(wide, scene.unitRoot.position);
        Assert.DoesNotContain(scene.titanCells, static cells => cells.root.active);

        // Checks that one set of cells is visible, and that it is the wanted one, along with the
        // figure's scale and the height of its mark.
        void AssertSeen(TitanPlacement placement, float size, float height)
        {
            Assert.Equal(placement, Assert.Single(scene.titanCells, static cells => cells.root.active).placement);
            Assert.Equal(usual * size, scene.unitAnimator.modelScale, .001f);
            Assert.Equal(height, scene.unitHeight.localPosition.Y, .01f);
        }
    }

    /// <summary>
    /// Each command takes a line of its own, indented by four spaces. Reading all of them and
    /// writing them again must give the same lines in the same order, apart from the comma at the
    /// end. This is what lets a save touch only the lines of changed commands.
    /// </summary>
    [Fact]
    public void Commands_are_written_as_they_stand()
    {
        string file = ContentFolder.Find().PathOf(Commands);
        string[] lines = File.ReadAllLines(file);
        List<Command> commands = new CommandManager(StrictJson.ReadFile<CommandConfig>(file).commands).commands;
        Assert.Equal(
            lines.Where(static line => line.StartsWith("    {", StringComparison.Ordinal)).Select(static line => line.Trim().TrimEnd(',')),
            commands.Select(ContentWriter.Write)
        );
    }

    /// <summary>
    /// An id that the file doesn't have yet must be added at the end, where the game's own reader
    /// finds it.
    /// </summary>
    [Fact]
    public void The_look_of_a_new_spell_is_written_behind_the_others()
    {
        using FreshFolder folder = new();
        ContentFolder content = Copy(folder, Commands);
        new Command
        {
            id = "BRAND_NEW",
            casterFx = new() { id = "net" },
        }.Save(content);
        IReadOnlyList<Command> commands = StrictJson.ReadFile<CommandConfig>(content.PathOf(Commands)).commands;
        Assert.Equal(("BRAND_NEW", "net"), (commands[^1].id, commands[^1].casterFx!.id));
    }

    [Fact]
    public void In_the_sandbox_anybody_fights_anybody()
    {
        using Stage stage = new();
        new SandboxPage().Build(stage);
        UiLevelConfigUnit[] teams = [.. stage.world.scenes.FindAll<UiLevelConfigUnit>()];
        // Chooses the second place of the first team, which the next line fills. The other team
        // gets its unit without choosing a place.
        teams[0].OnUnitSelect(1);
        teams[0].OnUnitSelected("SQUIRE");
        teams[1].OnUnitSelected("BANDIT");
        stage.world.scenes.FindAll<Button>().First(static button => button.sceneObject.name == "Fight").Click();
        // The battle isn't there at once after the click; its match is read only when the context
        // has got its control.
        stage.RunUntil(static () => SceneManager.Running.context?.control is not null);
        // Sorted by name, so the order in which units enter doesn't matter. WREN wasn't chosen
        // above: the page itself has put her there.
        Assert.Equal(
            ["WREN", "SQUIRE", "BANDIT"],
            SceneManager.Running.match.units.Select(static unit => unit.name).OrderByDescending(static name => name)
        );
    }

    [Fact]
    public void A_story_is_chosen_played_and_stopped()
    {
        using Stage stage = new() { draws = false };
        HeardDevice? device = null;
        // The page makes its sound device through this function, which keeps it for the test to
        // listen to.
        new ComicsEditorPage { device = clock => device = new(clock) }.Build(stage); // plays the first story
        ComicsEditorController editor = stage.world.scenes.Find<ComicsEditorController>()!;
        IComicsStory chosen = editor.stories.GetByIndex(2);

        Click(stage, chosen.id);
        Assert.Null(Shown()); // no story goes on behind another one's name
        // The second round shows that a stopped story can be played again from its first page.
        for (int i = 0; i < 2; i++)
        {
            // Forgets the sounds of the round before, so that the music has to be heard anew.
            device!.heard.Clear();
            Click(stage, "Play");
            stage.RunUntil(() => Shown()?.caption.Get<Label>().text == Localization.Loc(chosen.GetPageWithIndex(0)!.textId!));
            Assert.False(Shown()!.hideButton.sceneObject.active);
            Assert.Contains(device.heard, static sound => sound.Clip == "comics"); // it had stopped, too
            Click(stage, "Stop");
            Assert.Null(Shown());
        }
        // Both are called without a step in between, so the stop arrives before the story appears.
        // The two seconds after it give a late story time to show up by mistake.
        editor.OnPlayButton();
        editor.OnStopButton(); // before it has begun
        stage.Run(2, framesPerSecond: 20);
        Assert.Null(Shown());

        ComicsView? Shown() => stage.world.scenes.Find<ComicsView>();
    }

    /// <summary>
    /// Puts an unchanged copy of one file into the test's folder, so that saving it leaves the real
    /// content alone.
    /// </summary>
    private static ContentFolder Copy(FreshFolder folder, string file) =>
        new ChangedContent(folder.path, file, File.ReadAllText(ContentFolder.Find().PathOf(file))).Folder;

    /// <summary>
    /// Opens the effect editor with a hero and one of the spells selected. The command is fetched
    /// after the page is built, and a test that changes it changes what the editor shows. The
    /// caller has to dispose of the stage.
    /// </summary>
    private static Stage OpenEffects(ContentFolder content, string hero, string spell, out ParticleEditor editor, out Command command)
    {
        Stage stage = new() { draws = false };
        new EffectEditorPage { content = content }.Build(stage);
        editor = stage.world.scenes.Find<ParticleEditor>()!;
        editor.ChangeHero(GameService.HeroManager.GetById(hero)!);
        editor.SelectSpell(spell);
        command = GameService.CommandManager.GetById(spell)!;
        stage.Step();
        return stage;
    }

    /// <summary>
    /// Opens the height editor and steps once, so that its scenes are ready. The caller disposes of
    /// the stage.
    /// </summary>
    private static Stage OpenHeights(ContentFolder content, out HeightEditor editor)
    {
        Stage stage = new() { draws = false };
        new HeightEditorPage { content = content }.Build(stage);
        editor = stage.world.scenes.Find<HeightEditor>()!;
        stage.Step();
        return stage;
    }

    /// <summary>
    /// Finds the button by the name of its object and clicks its middle. The step afterwards lets
    /// the click take effect before the test looks at the result.
    /// </summary>
    private static void Click(Stage stage, string button)
    {
        stage.Click(stage.world.scenes.FindObject(button)!.rectangle.worldMiddle);
        stage.Step();
    }
}

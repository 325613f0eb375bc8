using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleScene;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Units;
using Viruzurive.Common.Content;
using Viruzurive.Common.Json;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Controls;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Engine.Text;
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
        Wren = "figures/wren.json";

    [Fact]
    public void A_moved_effect_sits_there_in_the_next_battle()
    {
        using FreshFolder folder = new();
        ContentFolder content = Copy(folder, Commands);
        Vector2 from,
            to;
        using (Stage stage = new())
        {
            new EffectEditorPage { content = content }.Build(stage);
            ParticleEditor editor = stage.world.scenes.Find<ParticleEditor>()!;
            editor.ChangeHero(GameService.HeroManager.GetById("WREN")!);
            stage.Run(1.5f, framesPerSecond: 20);
            Command step = GameService.CommandManager.GetById("WREN_LEAF_STEP")!;
            editor.SelectSpell(step);
            editor.SelectSpellFx(step.casterFx);
            stage.Run(.1f);
            from = step.casterFx!.offsetFront;
            Drag(stage, editor.shownHandles[0], new(30, 50));
            to = step.casterFx.offsetFront;
            Assert.Equal(step.casterFx.offsetBack, from); // the other side is dragged by itself
            editor.ChangeHero(GameService.HeroManager.GetById("MOSSBACK")!); // what isn't saved yet waits
            stage.Run(1.5f, framesPerSecond: 20);
            editor.Save();
        }
        Assert.True(to.X > from.X && to.Y > from.Y);
        string[] before = File.ReadAllLines(ContentFolder.Find().PathOf(Commands)),
            after = File.ReadAllLines(content.PathOf(Commands));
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
        FxDesc effect = GameService.CommandManager.GetById("WREN_LEAF_STEP")!.casterFx!;
        UnitView wren = battle.Scene.groundView.GetUnitById(battle.Scene.match.team1.units[0])!;
        Vector3 seen = GameService.ParticleManager.Play(wren, effect, manuallyDestroy: true, wren)!.GetOwner().transform.localPosition;
        Assert.Equal(to.X / 40, seen.X, .01f);
        Assert.Equal(to.Y / 40, seen.Y, .01f);
    }

    [Fact]
    public void A_moved_mark_hangs_there_in_the_next_battle()
    {
        using FreshFolder folder = new();
        ContentFolder content = Copy(folder, Wren);
        float saved;
        using (Stage stage = new())
        {
            new HeightEditorPage { content = content }.Build(stage);
            HeightEditor editor = stage.world.scenes.Find<HeightEditor>()!;
            editor.Show(GameService.HeroManager.GetById("WREN")!);
            stage.Run(1.5f, framesPerSecond: 20);
            Drag(stage, editor.shownLines[1], new(0, 60));
            saved = editor.localHeightMod;
            editor.Save();
            editor.Save(); // replaces what it wrote
        }
        Assert.InRange(saved, 1.1f, 2);
        Assert.Single(File.ReadAllLines(content.PathOf(Wren)), static line => line.Contains("markHeight"));
        Assert.Equal(saved, PlayWith(content) / PlayWith(ContentFolder.Find()), .01f);
        ContentWriter.SaveMarkHeight("wren", 1, content);
        Assert.Equal(File.ReadAllText(ContentFolder.Find().PathOf(Wren)), File.ReadAllText(content.PathOf(Wren)));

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

    [Fact]
    public void In_the_sandbox_anybody_fights_anybody()
    {
        using Stage stage = new();
        new SandboxPage().Build(stage);
        UiLevelConfigUnit[] teams = [.. stage.world.scenes.FindAll<UiLevelConfigUnit>()];
        teams[0].OnUnitSelect(1);
        teams[0].OnUnitSelected("SQUIRE");
        teams[1].OnUnitSelected("BANDIT");
        stage.world.scenes.FindAll<Button>().First(static button => button.sceneObject.name == "Fight").Click();
        stage.RunUntil(static () => SceneManager.Running.context?.control is not null);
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
        new StoryEditorPage { device = clock => device = new(clock) }.Build(stage); // plays the first story
        StoryEditor editor = stage.world.scenes.Find<StoryEditor>()!;
        IComicsStory chosen = editor.stories.GetByIndex(2);

        Click(chosen.id);
        Assert.Null(Shown()); // no story goes on behind another one's name
        for (int i = 0; i < 2; i++)
        {
            device!.heard.Clear();
            Click("Play");
            stage.RunUntil(() => Shown()?.caption.Get<Label>().text == Localization.Loc(chosen.GetPageWithIndex(0)!.textId!));
            Assert.False(Shown()!.hideButton.sceneObject.active);
            Assert.Contains(device.heard, static sound => sound.Clip == "comics"); // it had stopped, too
            Click("Stop");
            Assert.Null(Shown());
        }
        editor.OnPlayButton();
        editor.OnStopButton(); // before it has begun
        stage.Run(2, framesPerSecond: 20);
        Assert.Null(Shown());

        void Click(string name)
        {
            stage.Click(stage.world.scenes.FindObject(name)!.rectangle.worldMiddle);
            stage.Step();
        }

        ComicsView? Shown() => stage.world.scenes.Find<ComicsView>();
    }

    private static ContentFolder Copy(FreshFolder folder, string file) =>
        new ChangedContent(folder.path, file, File.ReadAllText(ContentFolder.Find().PathOf(file))).Folder;

    private static void Drag(Stage stage, Viruzurive.Engine.Objects.Component handle, Vector2 way)
    {
        Vector2 from = new(handle.transform.position.X, handle.transform.position.Y);
        Post(InputRecord.Move(from), InputRecord.Press(from));
        for (int step = 1; step <= 5; step++)
            Post(InputRecord.Move(from + way * step / 5));
        Post(InputRecord.Release(from + way));

        void Post(params ReadOnlySpan<InputRecord> records)
        {
            foreach (ref readonly InputRecord record in records)
                stage.machine.input.Post(record);
            stage.machine.Step(.02f, draws: false);
        }
    }
}

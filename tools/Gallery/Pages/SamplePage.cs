/*
 * Builds one scene from a field, two fighters, sounds and a window that lists the field's tokens.
 * The sound system is made first, because the steps of the walk and the window's button play
 * through it. Wren's attack is a routine, so it goes on as the stage runs after Build has
 * returned.
 */
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Engine.Figures;
using Viruzurive.Engine.Sound;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start;

namespace Viruzurive.Gallery.Pages;

/// <summary>A sample of everything that the engine can draw. It is a good start for whoever builds something new.</summary>
public sealed class SamplePage : GalleryPage
{
    private SoundSystem? sound;

    public override string name => "sample";
    public override float seconds => 2.4f;

    public override void Build(Stage stage)
    {
        double Now() => stage.world.time.realNow;
        sound = new(ContentFolder.Find(), OpenSound(Now), new RandomGenerator());
        sound.groups.AddSet("Battle");
        // The sound system is updated from the world's flush hook for as long as the stage runs.
        stage.world.hooks.OnFlush += sound.Update;
        SampleFighters fighters = new(stage, new SampleField(stage));
        fighters.Add("aldous", 7, 4, theirs: true);
        JointedFigure wren = fighters.Add("wren", 2, 5);
        wren.StartRoutine(Attack(wren));
        AddWindow(stage);
    }

    private IEnumerator Attack(JointedFigure wren)
    {
        // Begins at the cell where she was added, so she doesn't jump. The way is 1 + 4 = 5 cells,
        // about 3.1 seconds at 1.6 cells per second.
        yield return SampleFighters.Walk(wren, [new(2, 5), new(2, 4), new(6, 4)], () => sound!.groups.Play("step_grass"));
        // The routine yields the animation itself, and goes on to the idle loop only when that
        // wait is over.
        yield return wren.SetAnimation("action_front");
        wren.SetAnimation("idle_front", loop: true);
    }

    private void AddWindow(Stage stage)
    {
        // Comes before the first view is made, since the UIManager is loaded by its path among the
        // game's resources.
        stage.machine.AddGameResources();
        Transform canvas = stage.world.MakeView<UIManager>("Metagame/UI/UIManager").transform;
        KitWindow window = new("Tokens", canvas, 390, 430);
        window.top.transform.FindChild("Window")!.sceneObject.rectangle.Pin(new(1, 0), new(-16, 16), new(390, 430));
        window.AddTitle("samples/ID_TOKENS");
        CustomScrollRect list = window.content.AddList().Taking(share: 1);
        // The field and the window share these names. A token fire needs an icon of that name and
        // the text samples/ID_TOKEN_FIRE.
        foreach (string token in SampleField.Tokens)
        {
            Row row = list.content.AddListRow(name: token);
            row.transform.AddIcon(token);
            row.transform.AddText(TextStyles.RowTitle, $"samples/ID_TOKEN_{token.ToUpperInvariant()}").Taking(share: 1);
        }
        window.AddButtons().transform.AddButton(ButtonKind.Main, "samples/ID_TAKE", () => sound!.groups.Play("click"));
    }
}

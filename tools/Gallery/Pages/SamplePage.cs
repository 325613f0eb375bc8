using System.Collections;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Common.Figures;
using Viruzurive.Engine.Canvas.Layouts;
using Viruzurive.Engine.Controls;
using Viruzurive.Engine.Figures;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Routines;
using Viruzurive.Engine.Sound;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Core.Assets;
using Viruzurive.Game.Core.Pictures;
using Viruzurive.Game.Core.Windows;
using Viruzurive.Game.Core.Windows.Kit;

namespace Viruzurive.Gallery.Pages;

/// <summary>A bit of everything that the engine and the pen can do: whoever builds something new can start here.</summary>
public sealed class SamplePage : GalleryPage
{
    private const float FighterPixels = 123;
    private const float ModelScale = 58;

    private SoundSystem? sound;

    public override string name => "sample";
    public override float seconds => 2.4f;

    public override void Build(Stage stage)
    {
        double Now() => stage.world.time.realNow;
        sound = new(ContentFolder.Find(), isHeard ? SpeakerDevice.Open(Now) : new SilentDevice(Now), new RandomGenerator());
        sound.groups.AddSet("Battle");
        stage.world.hooks.OnFlush += sound.Update;
        SampleField field = new(stage);
        FighterBook book = new(ContentFolder.Find());
        using FigureAtlas atlas = FigureBaker.Bake([book.Read("wren"), book.Read("aldous")], FighterPixels);
        FigureCast cast = new(stage.machine.batch.textures, atlas);
        Stand(field, cast, "aldous", 7, 4, theirs: true);
        JointedFigure wren = Stand(field, cast, "wren", 2, 5, theirs: false);
        wren.StartRoutine(Walk(wren, [new(2, 5), new(2, 4), new(6, 4)]));
        AddWindow(stage);
    }

    private void AddWindow(Stage stage)
    {
        stage.machine.AddGameResources(Path.Combine(AppContext.BaseDirectory, "pictures"));
        Transform canvas = stage.world.MakeView<UIManager>("Metagame/UI/UIManager").transform;
        KitWindow window = new("Tokens", canvas, 390, 430);
        window.top.transform.FindChild("Window")!.sceneObject.rectangle.Pin(new(1, 0), new(-16, 16), new(390, 430));
        window.AddTitle("samples/ID_TOKENS");
        CustomScrollRect list = window.content.AddList().Taking(share: 1);
        foreach (string token in SampleField.Tokens)
        {
            Row row = list.content.AddListRow(name: token);
            row.transform.AddIcon(token);
            row.transform.AddText(TextStyles.RowTitle, $"samples/ID_TOKEN_{token.ToUpperInvariant()}").Taking(share: 1);
        }
        window.AddButtons().transform.AddButton(ButtonKind.Main, "samples/ID_TAKE", () => sound!.groups.Play("click"));
    }

    private static JointedFigure Stand(SampleField field, FigureCast cast, string name, int column, int row, bool theirs)
    {
        Vector2 at = SampleField.Middle(column, row);
        SceneObject ring = field.Put("ring", field.Find(theirs ? "cell/theirs" : "cell/ours"), at, 2).sceneObject;
        JointedFigure figure = new SceneObject(name).Add<JointedFigure>();
        figure.Show(cast, name, FigureSide.Front);
        figure.sortingOrder = SampleField.OrderOf(column, row) + 5;
        figure.transform.position = new(at, 0);
        figure.transform.localScale = new(theirs ? ModelScale : -ModelScale, ModelScale, 1);
        figure.SetAnimation("idle_front", loop: true);
        ring.transform.SetParent(figure.transform);
        return figure;
    }

    private IEnumerator Walk(JointedFigure figure, Vector2[] cells)
    {
        const float CellsPerSecond = 1.6f;
        figure.SetAnimation("move_front", loop: true).Event += (_, mark) =>
        {
            if (mark == "step") sound!.groups.Play("step_grass");
        };
        for (int i = 1; i < cells.Length; i++)
        {
            float length = Vector2.Distance(cells[i - 1], cells[i]);
            for (float gone = 0; gone < length; gone += CellsPerSecond * figure.world.time.delta)
            {
                Vector2 cell = Vector2.Lerp(cells[i - 1], cells[i], gone / length);
                figure.transform.position = new(SampleField.Middle(cell.X, cell.Y), 0);
                figure.sortingOrder = SampleField.OrderOf(cell.X, cell.Y) + 5;
                yield return null;
            }
        }
        figure.SetAnimation("action_front");
        yield return Wait.Seconds(1);
        figure.SetAnimation("idle_front", loop: true);
    }
}

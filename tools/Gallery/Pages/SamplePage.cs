using System.Collections;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Content;
using Viruzurive.Common.Figures;
using Viruzurive.Engine.Figures;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Routines;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>A bit of everything that the engine and the pen can do: whoever builds something new can start here.</summary>
public sealed class SamplePage : GalleryPage
{
    private const float FighterPixels = 123;
    private const float ModelScale = 58;

    public override string name => "sample";
    public override float seconds => 2.4f;

    public override void Build(Stage stage)
    {
        SampleField field = new(stage);
        FighterBook book = new(ContentFolder.Find());
        using FigureAtlas atlas = FigureBaker.Bake([book.Read("wren"), book.Read("aldous")], FighterPixels);
        FigureCast cast = new(stage.machine.batch.textures, atlas);
        Stand(field, cast, "aldous", 7, 4, theirs: true);
        JointedFigure wren = Stand(field, cast, "wren", 2, 5, theirs: false);
        wren.StartRoutine(Walk(wren, [new(2, 5), new(2, 4), new(6, 4)]));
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

    private static IEnumerator Walk(JointedFigure figure, Vector2[] cells)
    {
        const float CellsPerSecond = 1.6f;
        figure.SetAnimation("move_front", loop: true);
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

using Viruzurive.Art.Figures;
using Viruzurive.Common.Content;
using Viruzurive.Common.Figures;
using Viruzurive.Engine.Figures;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>Adds fighters to a <see cref="SampleField"/>, for pages that show how they move.</summary>
internal sealed class SampleFighters(Stage stage, SampleField field)
{
    private const float PixelsHigh = 123;
    private const float ModelScale = 58;
    private const float CellsPerSecond = 1.6f;

    private readonly FighterBook book = new(ContentFolder.Find());

    /// <param name="name">The name of the figure's recipe.</param>
    /// <param name="theirs">Whether he belongs to the other side. He then wears its ring, and looks to the left.</param>
    public JointedFigure Add(string name, int column, int row, bool theirs = false)
    {
        using FigureAtlas atlas = FigureBaker.Bake([book.Read(name)], PixelsHigh);
        FigureCast cast = new(stage.machine.batch.textures, atlas);
        JointedFigure figure = new SceneObject(name).Add<JointedFigure>();
        figure.Show(cast, name, FigureSide.Front);
        figure.transform.localScale = new(theirs ? ModelScale : -ModelScale, ModelScale, 1);
        Place(figure, new(column, row));
        field
            .Put("ring", field.Find(theirs ? "cell/theirs" : "cell/ours"), SampleField.Middle(column, row), 2)
            .transform.SetParent(figure.transform);
        figure.SetAnimation("idle_front", loop: true);
        return figure;
    }

    /// <param name="stepped">Called with every step that is heard.</param>
    public static IEnumerator Walk(JointedFigure figure, Vector2[] cells, Action? stepped = null)
    {
        figure.SetAnimation("move_front", loop: true).Event += (_, mark) =>
        {
            if (mark == "step")
                stepped?.Invoke();
        };
        for (int i = 1; i < cells.Length; i++)
        {
            float length = Vector2.Distance(cells[i - 1], cells[i]);
            for (float gone = 0; gone < length; gone += CellsPerSecond * figure.world.time.delta)
            {
                Place(figure, Vector2.Lerp(cells[i - 1], cells[i], gone / length));
                yield return null;
            }
        }
    }

    private static void Place(JointedFigure figure, Vector2 cell)
    {
        figure.transform.position = new(SampleField.Middle(cell.X, cell.Y), 0);
        figure.sortingOrder = SampleField.OrderOf(cell.X, cell.Y) + 5;
    }
}

/*
 * Turns a LandPlan into bytes, one table per name. Write looks the name up in a dictionary and
 * lets the delegate found there write into memory. Lists carry their count in front, since nothing
 * else tells a reader where one ends; the click table gives its rows and columns instead. Layouts
 * with triangles go through Meshes or Fronts, which both hand single meshes to the private Write,
 * so a change there alters all of them.
 */
using System.Numerics;
using System.Text;

namespace Viruzurive.Art.Chapters.Geometry;

/// <summary>
/// Writes a chapter's land as the game reads it: little-endian numbers one after another, without a head. Places are pixels of the map's
/// picture.
/// </summary>
public static class LayoutFiles
{
    /// <summary>The side of a square in the table by which a click finds its province, in pixels.</summary>
    public const int ClickSide = 4;

    /// <summary>
    /// A delegate runs when Write asks for its name, so nothing is drawn beforehand. A key added
    /// here also appears in Names; a name without a key makes the lookup throw. The teeth pass
    /// hasCoast: false, so they are never drawn for neighbour -1.
    /// </summary>
    private static readonly Dictionary<string, Action<BinaryWriter, LandPlan>> all = new()
    {
        ["provinces"] = Provinces,
        ["outlines"] = (writer, plan) => Meshes(writer, Inner(plan).Select(BorderMeshes.Dashes)),
        ["outlines_glow"] = (writer, plan) => Meshes(writer, Inner(plan).Select(BorderMeshes.Seam)),
        ["fronts"] = (writer, plan) => Fronts(writer, plan, BorderMeshes.Front),
        ["fronts_ink"] = (writer, plan) => Fronts(writer, plan, BorderMeshes.Ink),
        ["fronts_core"] = (writer, plan) => Fronts(writer, plan, BorderMeshes.Core),
        ["fronts_turns"] = (writer, plan) => Fronts(writer, plan, BorderMeshes.FrontTurns),
        ["fronts_turns_ink"] = (writer, plan) => Fronts(writer, plan, BorderMeshes.InkTurns),
        ["fronts_turns_core"] = (writer, plan) => Fronts(writer, plan, BorderMeshes.CoreTurns),
        ["fronts_teeth"] = (writer, plan) =>
            Fronts(writer, plan, (province, neighbour) => BorderMeshes.Teeth(province, neighbour, 0), hasCoast: false),
        ["fronts_teeth_ink"] = (writer, plan) =>
            Fronts(writer, plan, (province, neighbour) => BorderMeshes.Teeth(province, neighbour, 4), hasCoast: false),
        ["clicks"] = Clicks,
    };

    public static IReadOnlyCollection<string> Names => all.Keys;

    /// <param name="name">One of <see cref="Names"/>.</param>
    public static byte[] Write(LandPlan plan, string name)
    {
        using MemoryStream stream = new();
        // This block ends before ToArray so that the writer is flushed first. Disposing it closes
        // the stream too, but a closed MemoryStream still gives out its bytes.
        using (BinaryWriter writer = new(stream, Encoding.UTF8))
            all[name](writer, plan);
        return stream.ToArray();
    }

    // Borders along rivers are left out: the river parts the provinces well enough.
    private static IEnumerable<Vector2[]> Inner(LandPlan plan) =>
        plan.InnerBorders().Where(border => !plan.IsRiver(border.First, border.Second)).Select(border => border.Line);

    private static void Provinces(BinaryWriter writer, LandPlan plan)
    {
        writer.Write(plan.Provinces.Length);
        foreach (ProvinceShape province in plan.Provinces)
        {
            // An id doubles as an index here, because LandPlan numbers its shapes in the order of
            // land.provinces.
            LandProvince site = plan.Land.provinces[province.Id];
            int[] neighbours = [.. province.Neighbours];
            writer.Write(province.Id);
            writer.Write((int)site.x);
            writer.Write((int)site.y);
            writer.Write(neighbours.Length);
            foreach (int neighbour in neighbours)
                writer.Write(neighbour);
            LayoutMesh area = new();
            area.Fill(province.Ring);
            // Going through Meshes puts a mesh count of 1 before the corner count.
            Meshes(writer, [area]);
        }
    }

    /// <param name="hasCoast">Whether the coasts, behind which no province lies, are drawn too.</param>
    private static void Fronts(BinaryWriter writer, LandPlan plan, Func<ProvinceShape, int, LayoutMesh> draw, bool hasCoast = true)
    {
        writer.Write(plan.Provinces.Length);
        foreach (ProvinceShape province in plan.Provinces)
        {
            // Two provinces can meet along several borders, and a coast can come in several
            // pieces, so Distinct leaves one entry for each neighbour. Borders with 5, -1, 2, -1
            // give -1, 2, 5, or 2, 5 without the coast.
            int[] neighbours =
            [
                .. province.Borders.Select(border => border.Neighbour).Where(neighbour => hasCoast || neighbour >= 0).Distinct().Order(),
            ];
            writer.Write(province.Id);
            writer.Write(neighbours.Length);
            foreach (int neighbour in neighbours)
            {
                writer.Write(neighbour);
                Write(writer, draw(province, neighbour));
            }
        }
    }

    private static void Meshes(BinaryWriter writer, IEnumerable<LayoutMesh> meshes)
    {
        LayoutMesh[] all = [.. meshes];
        writer.Write(all.Length);
        foreach (LayoutMesh mesh in all)
            Write(writer, mesh);
    }

    private static void Write(BinaryWriter writer, LayoutMesh mesh)
    {
        // Counts corners, not triangles: two triangles write 6 and then 18 floats.
        writer.Write(mesh.Corners.Count);
        foreach (Vector3 corner in mesh.Corners)
        {
            writer.Write(corner.X);
            writer.Write(corner.Y);
            writer.Write(corner.Z);
        }
    }

    // The table ends at the last column that has a province.
    private static void Clicks(BinaryWriter writer, LandPlan plan)
    {
        const int Rows = ChapterLand.Height / ClickSide;
        // The cast comes before the division, so both drop fractions: a rightmost x of 1001.7
        // gives 1001 / 4 + 1 = 251 columns.
        int columns = (int)plan.Provinces.Max(province => province.Ring.Max(at => at.X)) / ClickSide + 1;
        int[] cells = new int[Rows * columns];
        // Squares whose middle lies in no province stay -1, as 0 is a real id.
        Array.Fill(cells, -1);
        foreach (ProvinceShape province in plan.Provinces)
            Enter(province, cells, Rows, columns);
        writer.Write(Rows);
        writer.Write(columns);
        foreach (int cell in cells)
            writer.Write(cell);
    }

    /// <summary>
    /// Fills the squares whose middle lies in the province, row by row along a level line through
    /// the middles. Cells are stored row after row, and a province entered later overwrites an
    /// earlier one.
    /// </summary>
    private static void Enter(ProvinceShape province, int[] cells, int rows, int columns)
    {
        List<float> crossings = [];
        for (int row = 0; row < rows; row++)
        {
            float y = (row + .5f) * ClickSide;
            crossings.Clear();
            for (int i = 0; i < province.Ring.Length; i++)
            {
                (Vector2 a, Vector2 b) = (province.Ring[i], province.Ring[(i + 1) % province.Ring.Length]);
                // Counting just one end as above makes a corner exactly on the line count once,
                // and skips level edges, which would divide by zero.
                if (a.Y > y != b.Y > y)
                    crossings.Add((b.X - a.X) * (y - a.Y) / (b.Y - a.Y) + a.X);
            }
            // A closed ring crosses the line an even number of times, so sorted crossings pair up
            // as entry and exit. Crossings at 10 and 21 fill columns 2 to 4, with middles at 10,
            // 14 and 18; column 5, at 22, is outside.
            crossings.Sort();
            for (int i = 0; i + 1 < crossings.Count; i += 2)
            for (
                int column = Math.Max(0, (int)MathF.Ceiling(crossings[i] / ClickSide - .5f));
                column < columns && (column + .5f) * ClickSide < crossings[i + 1];
                column++
            )
                cells[row * columns + column] = province.Id;
        }
    }
}

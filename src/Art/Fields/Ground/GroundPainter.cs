/*
 * Paints the floor of a map in layers, from the bank at the bottom to the mouths of streams at the
 * top. The constructor derives the coast and the water from the map; FieldPictures.BakeGround then
 * reads Bounds for the picture's size and calls Paint once. The layers share one outline and the
 * clip made from it, so their order in Paint decides what covers what. Each scattering layer has
 * its own fixed seed, so a change to one does not shift the others.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Fields.Things;

namespace Viruzurive.Art.Fields.Ground;

/// <summary>
/// The whole floor in one picture. No cell has a picture of its own: patches, clover and light know nothing of the grid, so there are no
/// seams.
/// </summary>
internal sealed class GroundPainter
{
    private readonly Landscape land;
    private readonly LandPalette colours;
    private readonly FieldMap map;
    private readonly Coast coast;
    private readonly WaterPainter water;
    /// <summary>
    /// The extent of the coast on paper without the margins of Bounds. PaintLight places its glows
    /// by it.
    /// </summary>
    private readonly SKRect box;
    private readonly int cells;

    public GroundPainter(Landscape land, FieldMap map)
    {
        (this.land, this.map, colours) = (land, map, land.Palette);
        // Throws for a map without land, so the minima and maxima below have at least one point.
        coast = new(map);
        water = new(colours, new(map));
        cells = map.Land.Count();
        // The starts are enough: in a closed line, the end of each piece is the start of the next.
        Vector2[] ends = [.. coast.Pieces.Select(piece => piece.From)];
        box = new(ends.Min(end => end.X), ends.Min(end => end.Y), ends.Max(end => end.X), ends.Max(end => end.Y));
    }

    /// <summary>The picture's area on paper, with room for the bank, the fall of a stream and what grows at the far edges.</summary>
    public SKRect Bounds => new(box.Left - 60, box.Top - 70, box.Right + 60, box.Bottom + 150);

    public void Paint(Pen pen)
    {
        // Cut once and handed on, so that bank, floor, ink line and mouths follow the same uneven
        // edge.
        Shape edge = coast.Outline(3, 46, 3.2f);
        new Bank(land, coast).Paint(pen, edge);
        PaintLip(pen);
        // The clip cuts off whatever the layers scatter into holes or beyond the coast. What has
        // to stick out over the edge is painted after it.
        pen.Within(edge, () =>
        {
            pen.Fill(edge, colours.Ground);
            PaintPatches(pen);
            PaintLitter(pen);
            PaintLight(pen);
            // Comes after patches, litter and light, so that these lie under the water and not on
            // it.
            water.PaintBed(pen);
            PaintPanes(pen);
            PaintTufts(pen);
            // Names that are not found, and things without a floor, are passed over. Middle shifts
            // the floor to the centre of all filled cells: a "long wall x" on cell 2, 1 is centred
            // at 3.5, 1.5.
            foreach ((int column, int row, FieldCell cell) in map.Land)
                if (cell.Thing is { } name && FieldThings.Find(land, name) is { Floor: { } floor } thing)
                    pen.At(Grid.Paper(column + .5f, row + .5f) + thing.Middle, () => floor(pen, colours));
        });
        // Drawn outside the clip, which would cut away the outer half of the line.
        pen.Line(edge, 2.2f, Palette.Ink.Mix(colours.Lip, .35f), closed: true);
        PaintFarEdge(pen);
        water.PaintMouths(pen, edge);
    }

    // Paints the turf that hangs over the bank.
    private void PaintLip(Pen pen)
    {
        // Lies 8 units lower than the floor, which later covers all but a strip along the near
        // edges. Its own seed and shorter steps make it ragged in another way than the edge.
        Shape lip = coast.Outline(4, 15, 2.6f, down: 8);
        pen.Line(lip, 3, Palette.Ink, closed: true);
        pen.Fill(lip, colours.Lip);
    }

    private void PaintPatches(Pen pen) =>
        pen.Flat(() =>
        {
            Random chance = new(11);
            // The number follows the whole map, holes included: 20 x 10 cells get 88 patches, with
            // the three tones in turn.
            for (int i = 0; i < map.Columns * map.Rows * .44f; i++)
            {
                float size = chance.Between(70, 190);
                SKColor tone = (i % 3) switch
                {
                    0 => colours.GroundLit,
                    1 => colours.GroundShady,
                    _ => colours.Ground.Mix(colours.Worn, .3f),
                };
                pen.Fill(
                    Shapes.Patch(
                        chance,
                        chance.Between(0, map.Columns * 100),
                        chance.Between(-map.Rows * 100, 0),
                        size,
                        size * chance.Between(.5f, .9f)
                    ),
                    tone,
                    .5f
                );
            }
            // Worn spots come after the patches, which would otherwise cover them. The cell 2, 1
            // has its middle at 250, -150, since y runs against the rows.
            foreach ((int column, int row, FieldCell cell) in map.Land)
                if (cell.Thing is FieldThings.Spring or FieldThings.BridgeAlongColumns or FieldThings.BridgeAlongRows)
                    PaintWorn(pen, chance, column * 100 + 50, -row * 100 - 50, cell.Thing);
        });

    // The ground is worn at bridges and round springs, where many feet have walked.
    private void PaintWorn(Pen pen, Random chance, float x, float y, string thing)
    {
        (float across, float down) = thing switch
        {
            FieldThings.BridgeAlongColumns => (82, 0),
            FieldThings.BridgeAlongRows => (0, 82),
            _ => (0, 0),
        };
        (float wide, float high) = thing == FieldThings.Spring ? (76f, 72f) : (38 + across * .24f, 38 + down * .24f);
        // A bridge gets a patch at each end, 82 units from its middle and so beyond its own cell,
        // which ends at 50. A spring gets a single patch round itself.
        foreach (int side in across + down > 0 ? (int[])[-1, 1] : [0])
        {
            pen.Fill(Shapes.Patch(chance, x + across * side, y + down * side, wide, high, 11, .16f), colours.Worn, .34f);
            // A smaller, paler patch a little off the middle makes the wear strongest inside.
            pen.Fill(
                Shapes.Patch(chance, x + across * side + 3, y + down * side + 3, wide * .7f, high * .7f, 9, .2f),
                colours.Worn.Mix(SKColors.White, .16f),
                .36f
            );
        }
    }

    // Pebbles, small flowers, and what is typical of the land: the floor is drawn, not sprayed.
    private void PaintLitter(Pen pen)
    {
        Random chance = new(33);
        // May pick a hole or water as well; the clip or the water bed then hides what was drawn.
        Vector2 Anywhere() => Grid.Paper(chance.Between(0, map.Columns), chance.Between(0, map.Rows));
        float area = map.Columns * map.Rows;
        // The counts grow with the map's area: 200 cells get about 160 pieces of litter, 32 of
        // grit and 60 of crumbs.
        for (int i = 0; i < area * .8f; i++)
            pen.At(Anywhere(), () => land.Litter(pen, colours), chance.Between(.7f, 1.3f), chance.Between(-4, 4));
        for (int i = 0; i < area * .16f; i++)
            pen.At(Anywhere(), () => Stones.Grit(pen, colours), chance.Between(.7f, 1.3f));
        for (int i = 0; i < area * .3f; i++)
            pen.At(Anywhere(), () => land.Crumbs(pen, colours), chance.Between(.7f, 1.2f));
    }

    // The late sun falls in from the upper left, the evening gathers on the other side.
    private void PaintLight(Pen pen)
    {
        (float width, float height) = (box.Width, box.Height);
        pen.Glow(box.Left + width * .15f, box.Top + height * .14f, width * .63f, height * .82f, colours.Sun, .46f);
        // The centre lies beyond the lower right corner, so only the rim of this glow reaches the
        // land.
        pen.Glow(box.Left + width * 1.06f, box.Top + height * 1.03f, width * .56f, height * .59f, colours.Dusk, .7f);
    }

    private void PaintPanes(Pen pen) =>
        pen.Flat(() =>
        {
            // The box starts at the row's upper border, hence the further -100: cell 2, 1 spans y
            // from -200 to -100. Two opacities alternate like a chessboard.
            foreach ((int column, int row, FieldCell cell) in map.Land)
                if (cell.IsOpen && !cell.IsWater)
                    pen.Pane(column * 100, -row * 100 - 100, colours.Pane, (column + row) % 2 == 0 ? .09f : .16f, colours.Pane, .3f);
        });

    // Tufts grow on the gaps between the cells, never under a token.
    private void PaintTufts(Pen pen)
    {
        Random chance = new(14);
        List<Vector2> tufts = [];
        foreach ((int column, int row, FieldCell cell) in map.Land)
        {
            // Two cells in five stay bare by chance. Only the next column and the next row are
            // checked for water, because a tuft grows on one of those two borders.
            if (chance.Next(5) < 2 || cell.IsWater || map[column + 1, row].IsWater || map[column, row + 1].IsWater)
                continue;
            float along = chance.Between(.1f, .9f),
                gap = chance.Between(-.06f, .06f);
            // Either on the border to the next row or on that to the next column, at most .06 of a
            // cell off the line.
            tufts.Add(chance.Next(2) == 0 ? new(column + along, row + 1 + gap) : new(column + 1 + gap, row + along));
        }
        // Column minus row grows down the screen, so the far tufts are drawn first and nearer ones
        // overlap them.
        foreach (Vector2 tuft in tufts.OrderBy(tuft => tuft.X - tuft.Y))
            pen.At(Grid.Paper(tuft), () => land.Blades(pen, colours), chance.Between(.6f, 1.1f));
    }

    // The far edges wear tall blades, so that no ruled line stands against the distance.
    private void PaintFarEdge(Pen pen)
    {
        Random chance = new(4);
        foreach ((Vector2 from, Vector2 to, Vector2 outwards) in coast.Pieces)
        {
            // Keeps only the sides that face up the screen; the near ones belong to Bank.
            if (outwards.Y > -.1f)
                continue;
            float length = Vector2.Distance(from, to);
            // The blades start 4 units below the edge, so that their feet stand on the land.
            for (float at = 0; at < length; at += chance.Between(8, 24))
                pen.At(Vector2.Lerp(from, to, at / length) + new Vector2(0, 4), () => land.Blades(pen, colours), chance.Between(.9f, 1.6f));
            // Rim pieces are rarer and start at least 60 units in, so a side of 90 units or less
            // has none.
            for (float at = chance.Between(60, 180); at < length - 30; at += chance.Between(90, 320))
                pen.At(Vector2.Lerp(from, to, at / length), () => land.Rim(pen, colours), chance.Between(.3f, .52f));
        }
    }
}

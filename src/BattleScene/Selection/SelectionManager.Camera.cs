using Viruzurive.Battle.Ai.PathFinder;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Cameras;
using Viruzurive.BattleView.Grounds;

namespace Viruzurive.BattleScene.Selection;

/// <summary>Keeps in view what the player has to see.</summary>
public static partial class SelectionManager
{
    /// <summary>The share of the HUD's free area that counts as visible. Anything nearer to its edge counts as unseen.</summary>
    private const float SeenShare = .9f;

    /// <summary>
    /// The share of the free area into which the camera brings what was unseen. It leaves a margin, so that the next step doesn't move the
    /// camera again.
    /// </summary>
    private const float BroughtShare = .94f;

    /// <summary>How far from the screen's edge a cell lies that is seen whole, as a share of the screen's height.</summary>
    private const float WholeCell = 1 / 18f;

    /// <summary>
    /// How far from the edge a cell lies that is still easy to click. The field doesn't move for less: a jerk between two turns costs more
    /// than a cell that is cut off a little.
    /// </summary>
    private const float EnoughOfCell = 1 / 48f;

    /// <summary>
    /// How much of a fighter has to be on the screen, from his feet up. A hat may lie under the turn order: the field would slide down for
    /// it, and up again for whoever stands below.
    /// </summary>
    private const float EnoughOfFighter = .7f;

    private static Vector2 SeenSize => Scene.uiGameHud.GetVisualRectSize() * SeenShare;

    /// <summary>
    /// Places the camera at the start of a battle: in the middle of all units, or as near to it as the player's own stay in view.
    /// </summary>
    public static void InitialCameraFocus()
    {
        const int Ways = 12;
        SceneManager scene = Scene;
        GroundCell[] ours = [.. Cells(scene.match.team1.units)],
            all = [.. Cells(scene.match.units)];
        if (ours.Length == 0)
            return;
        scene.world.canvases.LayOut();
        Vector2 whole = Around(all.SelectMany(FocusPoints)).Middle,
            own = Around(ours.SelectMany(FocusPoints)).Middle;
        for (int i = 0; i <= Ways; i++)
        {
            scene.gameCamera.LookAtInstant(new(Vector2.Lerp(whole, own, i / (float)Ways), 0));
            if (IsCameraFocusObjectsVisible(castor: null, ours))
                return;
        }
        LookAtTeam(all, SeenSize, out Vector3 center);
        scene.gameCamera.LookAtInstant(center);
    }

    /// <summary>Shows the caster and the cells or, when they don't fit together, as many of the cells as possible.</summary>
    public static void CameraFocus(Unit? castor, IReadOnlyList<GroundCell> cells, Action? onDone)
    {
        if (IsInSight(castor, cells, isWhole: false, Scene.gameCamera.viewPos))
        {
            onDone?.Invoke();
            return;
        }
        Vector2 size = SeenSize;
        List<Vector3> all = [.. cells.SelectMany(FocusPoints)];
        if (castor?.cell is { } own)
            all.AddRange(FocusPoints(own));
        if (Fits(Around(all), size))
            Bring(Around(all), castor, cells, onDone);
        else
        {
            if (!LookAt(cells, castor, size, out Vector3 center))
                LookAt(cells, caster: null, size, out center);
            Scene.gameCamera.LookAtWorld(center, onDone, false);
        }
    }

    public static void CameraFocus(Unit? castor, IEnumerable<Unit> units, Action? onDone) => CameraFocus(castor, [.. Cells(units)], onDone);

    public static void CameraFocus(IReadOnlyList<GroundCell> cells, Action? onDone) => CameraFocus(castor: null, cells, onDone);

    /// <summary>
    /// Shows a unit. The field stands still while he is in sight: whoever walks clicks on the next cell before the last step has ended.
    /// </summary>
    public static void LookAtUnit(Unit? unit, Action? onDone = null)
    {
        if (unit?.cell is null || IsInSight(unit, [], isWhole: false, Scene.gameCamera.viewPos))
            onDone?.Invoke();
        else
            LookWhereStepsLead(unit, onDone);
    }

    /// <summary>Shows whose turn begins: the player also sees where his own unit can go, but of an enemy only the unit itself.</summary>
    public static void LookAtTurn(Unit? unit)
    {
        if (unit is not null && Scene.context.IsAiUnitControl(unit))
            LookAtUnit(unit);
        else
            LookWhereStepsLead(unit);
    }

    /// <summary>Shows a unit with all cells to which its steps can lead, or as many of the nearest as fit.</summary>
    public static void LookWhereStepsLead(Unit? unit, Action? onDone = null)
    {
        if (unit?.cell is not { } own)
        {
            onDone?.Invoke();
            return;
        }
        PathArea reached = Pathfinder.GetPathArea(unit.pos, own.ground, unit.move);
        for (int steps = unit.move; steps >= 0; steps--)
        {
            GroundCell[] near =
            [
                own,
                .. reached.points.Where(point => point.Value <= steps).Select(point => own.ground.GetCell(point.Key)!),
            ];
            Rectangle around = Around(near.SelectMany(FocusPoints));
            if (steps > 0 && !Fits(around, SeenSize * BroughtShare))
                continue;
            if (IsInSight(unit, near, isWhole: false, Scene.gameCamera.viewPos))
                onDone?.Invoke();
            else
                Bring(around, unit, near, onDone);
            return;
        }
    }

    public static bool IsCameraFocusObjectVisible(Unit castor) => IsCameraFocusObjectsVisible(castor, []);

    public static bool IsCameraFocusObjectsVisible(Unit? castor, IReadOnlyList<GroundCell> cells) =>
        IsInSight(castor, cells, isWhole: true, Scene.gameCamera.viewPos);

    /// <param name="isWhole">Whether cells and fighters have to be seen whole. A head only has to be on the screen.</param>
    /// <param name="middle">Where the camera stands, or might stand.</param>
    private static bool IsInSight(Unit? castor, IReadOnlyList<GroundCell> cells, bool isWhole, Vector3 middle)
    {
        (float edge, float height) = isWhole ? (WholeCell, 1) : (EnoughOfCell, EnoughOfFighter);
        SceneManager scene = Scene;
        Vector2 seen = scene.gameCamera.GetCameraRealSize(),
            screen = scene.world.view.size;
        foreach (GroundCell cell in cells)
            if (FocusPoints(cell) is var points && (IsHidden(points[0], edge) || points.Skip(1).Any(head => IsCutOff(points[0], head))))
                return false;
        return scene.groundView.GetUnitById(castor) is not { } view
            || !IsHidden(view.transform.position, edge) && !IsCutOff(view.transform.position, view.topPosition);

        bool IsCutOff(Vector3 feet, Vector3 head) => IsHidden(Vector3.Lerp(feet, head, height), 0);

        bool IsHidden(Vector3 point, float margin) =>
            scene.uiGameHud.Hides(new Vector2(point.X - middle.X, point.Y - middle.Y) / seen * screen + screen / 2, margin);
    }

    /// <returns>Whether all of it fits.</returns>
    public static bool LookAt(IReadOnlyList<GroundCell> cells, Unit? caster, Vector2 visualSize, out Vector3 center)
    {
        if (caster?.cell is { } own && !cells.Contains(own))
            return GetMedianeForAll([.. cells, own], visualSize, out center);
        GetMedianeBest(cells, visualSize, out center);
        return true;
    }

    public static bool LookAtTeam(IReadOnlyList<GroundCell> cells, Vector2 visualSize, out Vector3 center) =>
        GetMedianeForAll(cells, visualSize, out center);

    public static bool GetMedianeForAll(IReadOnlyList<GroundCell> all, Vector2 size, out Vector3 center) =>
        GetMedianeForAll([.. all.SelectMany(FocusPoints)], size, out center);

    /// <param name="center">The middle of all points, or of those before the first that doesn't fit.</param>
    public static bool GetMedianeForAll(IReadOnlyList<Vector3> all, Vector2 size, out Vector3 center)
    {
        center = Vector3.Zero;
        for (int i = 0; i < all.Count; i++)
        {
            Rectangle around = Around(all.Take(i + 1));
            if (!Fits(around, size))
                return false;
            center = new(around.Middle, 0);
        }
        return true;
    }

    /// <summary>Leaves out what lies nearest to the edge until the rest fits.</summary>
    public static void GetMedianeBest(IReadOnlyList<GroundCell> cells, Vector2 size, out Vector3 center)
    {
        List<GroundCell> left = [.. cells];
        center = Vector3.Zero;
        while (left.Count > 0)
        {
            Rectangle around = Around(left.SelectMany(FocusPoints));
            center = new(around.Middle, 0);
            if (Fits(around, size))
                return;
            left.Remove(left.MinBy(cell => FocusPoints(cell).Min(point => EdgeDistance(point, around)))!);
        }
    }

    /// <summary>
    /// Brings an area into view by the shortest way, and no farther than needed. Centring it at every turn would make the field hard to
    /// keep in mind.
    /// </summary>
    private static void Bring(Rectangle around, Unit? castor, IReadOnlyList<GroundCell> cells, Action? onDone)
    {
        const int Steps = 8;
        GameCamera camera = Scene.gameCamera;
        Vector3 from = camera.GetWorldPos(),
            offset = from - camera.viewPos;
        Vector2 half = SeenSize * BroughtShare / 2;
        Vector3 to = new(Nearest(from.X, around.Left, around.Right, half.X), Nearest(from.Y, around.Bottom, around.Top, half.Y), 0);
        int step = 1;
        while (
            step < Steps
            && !IsInSight(castor, cells, isWhole: true, camera.ApplyBounding(Vector3.Lerp(from, to, step / (float)Steps) - offset))
        )
            step++;
        camera.LookAtWorld(Vector3.Lerp(from, to, step / (float)Steps), onDone, false);

        static float Nearest(float now, float least, float most, float half) =>
            most - least > half * 2 ? (least + most) / 2 : Math.Clamp(now, most - half, least + half);
    }

    private static bool Fits(Rectangle around, Vector2 size) => around.Width <= size.X && around.Height <= size.Y;

    private static float EdgeDistance(Vector3 point, Rectangle around) =>
        MathF.Min(
            MathF.Min(point.X - around.Lower.X, around.Upper.X - point.X),
            MathF.Min(point.Y - around.Lower.Y, around.Upper.Y - point.Y)
        );

    private static Rectangle Around(IEnumerable<Vector3> points)
    {
        Vector3 lower = points.Aggregate(Vector3.Min),
            upper = points.Aggregate(Vector3.Max);
        return new(lower.X, lower.Y, upper.X - lower.X, upper.Y - lower.Y);
    }

    /// <summary>The cell's middle, and the head of whoever stands there.</summary>
    private static Vector3[] FocusPoints(GroundCell cell)
    {
        GroundView ground = Scene.groundView;
        Vector3 middle = ground.GetCellView(cell)?.tokenRoot.transform.position
            ?? GroundView.CellToWorldCenter(cell.pos, cell.heightModifier);
        return ground.GetUnitById(cell.unit) is { } standing ? [middle, standing.topPosition] : [middle];
    }

    private static IEnumerable<GroundCell> Cells(IEnumerable<Unit> units) => units.Select(unit => unit.cell).OfType<GroundCell>();
}

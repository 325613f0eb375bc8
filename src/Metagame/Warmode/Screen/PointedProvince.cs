/*
 * Finds the province under the mouse in each frame and, when it has changed, moves the name label
 * there and tells the grid which province is pointed at. Follow must supply the grid and the other
 * services first; until then Frame returns at once. Provinces under fog are treated as none, so
 * their names stay hidden.
 */
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Metagame.Warmode.Map.Grid;
using Viruzurive.Metagame.Warmode.Map.Provinces;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Screen;

/// <summary>Shows the name of the province on which the mouse rests.</summary>
public sealed class PointedProvince : Component
{
    private const float Below = 1.42f; // badges and swords stay free

    private BezierProvincesGrid? grid;
    private IFogOfWar? fog;
    private IProvincesProvider? provinces;
    private IInputStatusProvider? inputStatus;
    private Camera? camera;
    /// <summary>
    /// The last province found, or -1 for none. Fogged ones are kept too, so the work in Frame runs
    /// only on a change.
    /// </summary>
    private int found = -1;

    /// <summary>The label that shows the province's name.</summary>
    public required LocalizedText provinceName { get; init; }

    private SceneObject Slip => provinceName.transform.parent!.sceneObject;

    public void Follow(BezierProvincesGrid grid, IFogOfWar fog, IProvincesProvider provinces, IInputStatusProvider inputStatus) =>
        (this.grid, this.fog, this.provinces, this.inputStatus) = (grid, fog, provinces, inputStatus);

    protected override void Created() => Slip.active = false;

    protected override void Frame()
    {
        // The camera is looked up late, and again whenever the kept one no longer exists.
        if (grid is null || !camera.Exists() && (camera = Camera.Main(world)) is null)
            return;
        Vector2 mouse = world.input.position;
        bool points = world.input.hasMouse && inputStatus is not { inputBlocked: true } && !world.pointers.IsOverInterface(mouse);
        int now = points ? grid.FindProvinceAt(camera.ScreenToWorld(mouse)) : -1;
        if (now == found)
            return;
        found = now;
        bool isKnown = now >= 0 && !fog!.Contains(now);
        grid.PointAt(isKnown ? now : -1);
        Slip.active = isKnown;
        if (!isKnown)
            return;
        IProvince province = provinces!.GetProvinceBy(now)!;
        provinceName.key = province.name;
        ProvinceViewBase view = grid.provincesViews[now];
        Vector3 place = view.transform.position;
        // The label hangs below the lower of the province's position and its army icon: with 3 and
        // 2.5, low is 2.5 and the label stands at 1.08 in the world before the conversion to the
        // screen.
        float low = province.hasEnemyArmy ? MathF.Min(place.Y, view.GetArmyIconPosition(worldSpace: true).Y) : place.Y;
        Slip.transform.position = new(camera.WorldToScreen(new(place.X, low - Below)), 0);
    }
}

/*
 * Shows a hint for a cell. A unit standing there comes first and gets the hero info; otherwise
 * FindHint picks a text and a value from the cell's landscape object, and BuildCellTooltip puts
 * them together. A cell with neither shows nothing. HideUnitTooltip closes both kinds, so its
 * caller needn't know which one was open.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.BattleView.Grounds;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleScene;

/// <summary>Explains who stands on a cell, or what it does to whoever comes there.</summary>
public static class CellTooltips
{
    private const float TooltipOffset = 40;

    public static void TryCellTooltip(this GroundCellView view)
    {
        Camera camera = view.groundView.scene.gameCamera.sceneCamera;
        Vector3 place = view.particleCenter.position;
        if (view.cell.unit is { } standing)
        {
            // Depends on the camera's centre: a unit at X 2 with the camera at X 5 gets
            // Alignment.Right.
            BattleInjection.current?.ShowHeroInfo(standing, camera.transform.position.X > place.X ? Alignment.Right : Alignment.Left);
            return;
        }
        if (view.cell.landscapeObject is not { } thing || FindHint(view.cell, thing) is not (string hint, int value))
            return;
        // The cell's place is in world units, but the tooltip is placed on the screen.
        TooltipWidget.ShowAutoAlign(BuildCellTooltip(hint, value), new(camera.WorldToScreen(new(place.X, place.Y)), 0), TooltipOffset);
    }

    public static void HideUnitTooltip(this GroundCellView view)
    {
        BattleInjection.current?.HideHeroInfo();
        TooltipWidget.MakeInvisible();
    }

    public static string BuildCellTooltip(string locId, int value)
    {
        LocalizationParams values = new();
        // The value keeps its sign, so a moveChange of -2 reaches the text as -2.
        values.Add("value", value, LocalizationParams.DEFAULT_COLOR);
        return Localization.Loc(locId, Localization.Dir.hints, values);
    }

    /// <summary>
    /// The first matching arm wins, so the order matters. All four elements raised must come before
    /// the single ones: 2 for each gives HINT_ELEMENTS_INCREASE with fire's 2, whereas fire alone
    /// at 2 gives HINT_FIRE_INCREASE. A penalty of 0 is tested after all the changes and means no
    /// hint; only then do the poison and damage texts follow.
    /// </summary>
    private static (string Hint, int Value)? FindHint(GroundCell cell, LandscapeObject thing) =>
        thing switch
        {
            { isTacticalCell: true } => (cell.GetTacticalCellHitId(), thing.power),
            { fireChange: >= 1, waterChange: >= 1, airChange: >= 1, earthChange: >= 1 } => ("HINT_ELEMENTS_INCREASE", thing.fireChange),
            { fireChange: >= 1 } => ("HINT_FIRE_INCREASE", thing.fireChange),
            { waterChange: >= 1 } => ("HINT_WATER_INCREASE", thing.waterChange),
            { airChange: >= 1 } => ("HINT_AIR_INCREASE", thing.airChange),
            { earthChange: >= 1 } => ("HINT_EARTH_INCREASE", thing.earthChange),
            { moveChange: >= 1 } => ("HINT_MOVE_INCREASE", thing.moveChange),
            { moveChange: < 0 } => ("HINT_MOVE_DECREASE", thing.moveChange),
            { hpChange: >= 1 } => ("HINT_HP_INCREASE", thing.hpChange),
            { fireChange: < 0 } => ("HINT_ELEMENTS_DECREASE", thing.fireChange),
            { penalty: 0 } => null,
            { penaltyEffect: FxEffectType.poison } => ("HINT_POISON_CELL", thing.penalty),
            _ => (cell.GetDamageCellHitId(), thing.penalty),
        };
}

/*
 * Shows and hides the explanation for a cell. TryCellTooltip prefers the standing unit and opens
 * its hero info; with nobody there it asks FindHint about the landscape object and shows the text
 * in a tooltip.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Game.Metagame.BattleSetup;

namespace Viruzurive.Game.BattleView.Grounds;

/// <summary>Explains who stands on the cell, or what it does to whoever comes there.</summary>
public sealed partial class GroundCellView
{
    private const float TooltipOffset = 40;

    /// <summary>Nobody here takes a turn: two strangers fight, and a hold only asks.</summary>
    private bool IsOnlyWatched => context.control is null && BattleInjection.current?.GetBattleType() == BattleType.Gladiator;

    public void TryCellTooltip()
    {
        Vector3 place = particleCenter.position;
        if (cell.unit is { } standing)
        {
            // The info goes to the side away from the unit: if the camera's middle is to the right
            // of the cell, it is aligned right.
            BattleInjection.current?.ShowHeroInfo(standing, groundView.scene.cameras.main.transform.position.X > place.X ? Alignment.Right : Alignment.Left);
            return;
        }
        // An empty cell, or a thing for which FindHint returns null, shows nothing.
        if (cell.landscapeObject is not { } thing || FindHint(thing) is not (string hint, int value)) return;
        TooltipWidget.ShowAutoAlign(BuildCellTooltip(hint, value), new(groundView.scene.cameras.main.WorldToScreen(new(place.X, place.Y)), 0), TooltipOffset);
    }

    /// <summary>
    /// Hides both kinds, as nothing records which of them was shown.
    /// </summary>
    public void HideUnitTooltip()
    {
        BattleInjection.current?.HideHeroInfo();
        TooltipWidget.MakeInvisible();
    }

    public static string BuildCellTooltip(string locId, int value)
    {
        LocalizationParams values = new();
        values.Add("value", value, LocalizationParams.DEFAULT_COLOR);
        return Localization.Loc(locId, Localization.Dir.hints, values);
    }

    /// <summary>
    /// The first matching arm wins, so the order is a ranking: a thing with fireChange 2 and
    /// moveChange -1 gives HINT_FIRE_INCREASE with 2. The penalty of 0 has to be tested before the
    /// poison and damage arms, or harmless things would be explained as harmful with a value of 0.
    /// </summary>
    private (string Hint, int Value)? FindHint(LandscapeObject thing) => thing switch
    {
        { isTacticalCell: true } => (cell.GetTacticalCellHitId(), thing.power),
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

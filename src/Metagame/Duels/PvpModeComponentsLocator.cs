/*
 * Gives the places from which the duels' user interface is loaded, each as a ComponentLocator
 * built anew whenever its property is read. The paths are plain strings that the compiler can't
 * check, so an asset that is moved or renamed needs its path changed here as well.
 */
namespace Viruzurive.Metagame.Duels;

/// <summary>The paths of the duels' windows and pictures.</summary>
public sealed class PvpModeComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator lobbyViewPrefabLocation => new("Metagame/UI/Widgets/PvpLobbyWidget");
    public ComponentLocator historyViewPrefabLocation => new("Metagame/UI/Widgets/PvpHistoryWidget");
    public ComponentLocator defendersBonusesViewPrefabLocation => new("Metagame/UI/Widgets/PvpDefendersBonusesWidget");
    public ComponentLocator defendersBonusInfoViewPrefabLocation => new("Metagame/UI/Dialogs/PvpDefendersBonusInfoDialog");
    /// <summary>
    /// Leads to a sheet of sprites, not to a view's prefab like its neighbours.
    /// </summary>
    public ComponentLocator modifiersIconsSpriteSheet => new("Metagame/Sprites/UI/draft_passives");
    public ComponentLocator ranksViewPrefabLocation => new("Metagame/UI/Widgets/PvpRanksWidget");
    public ComponentLocator pvpProfileDisplayViewPrefabLocation => new("Metagame/UI/Diagnostics/UserPvpProfileDisplayView");
    public ComponentLocator customOpponentsMenuViewPrefabLocation => new("Metagame/UI/Diagnostics/PvpCustomOpponentsMenuView");
    public ComponentLocator customOpponentsListViewPrefabLocation => new("Metagame/UI/Diagnostics/PvpCustomOpponentsListView");
}

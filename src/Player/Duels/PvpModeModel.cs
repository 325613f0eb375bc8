/*
 * Gives the lobby a single object for teams, heroes, the weekly modifier and the championship.
 * PvpModeModel keeps no teams of its own: reads and changes go to IPvpModeTeams and
 * IWeeklyModifier, and the outcome of a change comes back through the caller's callback. When the
 * model is released, it passes itself to the listeners of OnReleased.
 */
using Viruzurive.Player.Duels.Heroes;
using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Duels.Rules;
using Viruzurive.Player.Duels.Teams;

namespace Viruzurive.Player.Duels;

/// <summary>The player's heroes, and those whom he has chosen for his teams.</summary>
public interface IPvpLobbyInfo
{
    IEnumerable<IPvpHeroInfo> userHeroes { get; }
    IEnumerable<string> attackTeam { get; }
    IEnumerable<string> defendersTeam { get; }
}

/// <summary>All that the lobby shows. It is read anew each time.</summary>
public interface IPvpModeModel
{
    event Action<IPvpModeModel>? OnReleased;
    event HeroHealthChangedDelegate OnHeroHealthChanged;

    IPvpLobbyInfo lobbyInfo { get; }
    IEnumerable<string> selectedAttackHeroes { get; }
    IEnumerable<string> selectedDefenseHeroes { get; }
    IWeeklyModifierInfo weeklyModifierInfo { get; }
    IPvpChampionshipProgressInfo championshipInfo { get; }
    void TryAddHeroToAttackTeam(string heroId, PvpHeroAddedToTeamDelegate addedCallback);
    void TryRemoveHeroFromAttackTeam(string heroId, PvpHeroRemovedFromTeamDelegate removedCallback);
    void TryAddHeroToDefendersTeam(string heroId, PvpHeroAddedToTeamDelegate addedCallback);
    void TryRemoveHeroFromDefendersTeam(string heroId, PvpHeroRemovedFromTeamDelegate removedCallback);
    void ShowWeeklyModifierInfo();
}

/// <summary>
/// Apart from its own OnReleased event, it only forwards to the objects that it is given, so a
/// change made to the teams elsewhere shows up at the next read.
/// </summary>
public sealed class PvpModeModel(IPvpModeTeams teams, IWeeklyModifier weeklyModifier, IPvpChampionshipProgressInfo championshipInfo)
    : ObjectUnderProfiler,
        IPvpModeModel,
        IReleasable
{
    public event Action<IPvpModeModel>? OnReleased;

    /// <summary>
    /// Handlers are attached to the teams themselves and not to this model. Release doesn't detach
    /// them, so each subscriber has to remove its own.
    /// </summary>
    public event HeroHealthChangedDelegate OnHeroHealthChanged
    {
        add => teams.OnHeroHealthChanged += value;
        remove => teams.OnHeroHealthChanged -= value;
    }

    /// <summary>
    /// The record is new each time, but the sequences in it are handed over as the teams give them,
    /// without a copy.
    /// </summary>
    public IPvpLobbyInfo lobbyInfo => new LobbyInfo(teams.userHeroesInfo, teams.attackTeam, teams.defendersTeam);
    /// <summary>
    /// A copy, unlike the sequence in lobbyInfo: a caller can go through it and remove heroes from
    /// the team meanwhile without disturbing the loop. The same holds for the defence heroes below.
    /// </summary>
    public IEnumerable<string> selectedAttackHeroes => [.. teams.attackTeam];
    public IEnumerable<string> selectedDefenseHeroes => [.. teams.defendersTeam];
    /// <summary>
    /// Asked of weeklyModifier at each read, whereas championshipInfo is the one object given at
    /// construction.
    /// </summary>
    public IWeeklyModifierInfo weeklyModifierInfo => weeklyModifier.modifierInfo;
    public IPvpChampionshipProgressInfo championshipInfo { get; } = championshipInfo;

    /// <summary>
    /// Only raises the event; nothing is cleared, and a second call would raise it again.
    /// </summary>
    public void Release() => OnReleased?.Invoke(this);

    /// <summary>
    /// All four team methods pass silent: false and leave it to the teams to decide whether the
    /// change is allowed and to answer through the callback.
    /// </summary>
    public void TryAddHeroToAttackTeam(string heroId, PvpHeroAddedToTeamDelegate addedCallback) =>
        teams.TryAddHeroToAttackTeam(heroId, silent: false, addedCallback);

    public void TryRemoveHeroFromAttackTeam(string heroId, PvpHeroRemovedFromTeamDelegate removedCallback) =>
        teams.TryRemoveHeroFromAttackTeam(heroId, silent: false, removedCallback);

    public void TryAddHeroToDefendersTeam(string heroId, PvpHeroAddedToTeamDelegate addedCallback) =>
        teams.TryAddHeroToDefendersTeam(heroId, silent: false, addedCallback);

    public void TryRemoveHeroFromDefendersTeam(string heroId, PvpHeroRemovedFromTeamDelegate removedCallback) =>
        teams.TryRemoveHeroFromDefendersTeam(heroId, silent: false, removedCallback);

    public void ShowWeeklyModifierInfo() => weeklyModifier.ShowDescription();

    public sealed record LobbyInfo(IEnumerable<IPvpHeroInfo> userHeroes, IEnumerable<string> attackTeam, IEnumerable<string> defendersTeam)
        : IPvpLobbyInfo;
}

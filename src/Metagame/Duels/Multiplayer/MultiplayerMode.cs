/*
 * Leads from the player's wish for an online battle to its start. Activate asks the finder for an
 * opponent; the finder gets the heroes from the selector, sends their ids with the search request
 * and passes a found battle to the starter. The starter has the configuration built and starts the
 * battle regime with it. All steps are joined by callbacks, so Activate may return before an
 * opponent is found.
 */
using System.Text.Json;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Metagame.Duels.Multiplayer;

/// <summary>A battle between two players who are online at the same time. The town's screen starts it.</summary>
public interface IMultiplayerMode
{
    void Activate();
}

public sealed class MultiplayerMode(IMultiplayerOpponentFinder opponentFinder, IMultiplayerBattleStarter battleStarter)
    : ObjectUnderProfiler,
        IMultiplayerMode
{
    public void Activate() => opponentFinder.Perform(battleStarter.StartBattle);
}

public interface IMultiplayerBattleHeroSelector
{
    void SelectHeroes(Action<IReadOnlyList<string>> selectedCallback);
}

/// <summary>Selects the player's strongest heroes.</summary>
public sealed class MultiplayerBattleHeroSelector(IHeroesRepository heroesRepository) : ObjectUnderProfiler, IMultiplayerBattleHeroSelector
{
    private const int TeamSize = 3;

    /// <summary>
    /// Calls back at once, before it returns. Heroes of equal level keep the repository's order,
    /// and with fewer than three unlocked the list is shorter, even empty.
    /// </summary>
    public void SelectHeroes(Action<IReadOnlyList<string>> selectedCallback) =>
        selectedCallback([
            .. heroesRepository
                .unlockedUserHeroes.OrderByDescending(static hero => hero.currentLevel)
                .Take(TeamSize)
                .Select(static hero => hero.id),
        ]);
}

public interface IMultiplayerOpponentFinder
{
    /// <param name="foundCallback">Called with the battle; not when there is no opponent, which the player is told.</param>
    void Perform(Action<IMultiplayerBattleData>? foundCallback);
}

public sealed class MultiplayerOpponentFinder(
    IMultiplayerBattleHeroSelector heroSelector,
    IMultiplayerOpponentSearchRequest searchRequest,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, IMultiplayerOpponentFinder
{
    public void Perform(Action<IMultiplayerBattleData>? foundCallback) =>
        heroSelector.SelectHeroes(heroes => searchRequest.Perform(ToJson(heroes), (success, battleData) =>
            {
                // A successful request can still bring no battle, so both are checked; either
                // failing shows the message instead of calling back.
                if (success && battleData is not null)
                    foundCallback?.Invoke(battleData);
                else
                    messageDialog.ShowMessageId("pvp/ID_OPPONENT_NOT_FOUND", null);
            }));

    /// <summary>
    /// Two ids a and b become ["a","b"], and an empty list becomes [].
    /// </summary>
    public static string ToJson(IReadOnlyList<string> heroIds) => JsonSerializer.Serialize(heroIds);
}

public interface IMultiplayerBattleStarter
{
    void StartBattle(IMultiplayerBattleData battleData);
}

public sealed class MultiplayerBattleStarter(IMultiplayerBattleConfigBuilder configBuilder, IBattleRegimeStarter regimeStarter)
    : ObjectUnderProfiler,
        IMultiplayerBattleStarter
{
    /// <summary>
    /// The data must reach the builder before BuildConfig, which throws without it.
    /// </summary>
    public void StartBattle(IMultiplayerBattleData battleData) =>
        regimeStarter.StartBattleRegime(configBuilder.With(battleData).BuildConfig());
}

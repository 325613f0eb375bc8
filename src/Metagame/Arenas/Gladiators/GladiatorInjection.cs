/*
 * Tells the battle how to run the gladiator fight that the player watches: bots play both teams,
 * and there is no spell book and no reward. DoInitialization fetches the storage, from which
 * StartGame and ProcessWinBattleResult read the side that the player bet on. At the end the winner
 * goes back into the same storage, and leaving the battle leads to the city builder.
 */
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleScene.Hud.Gladiator;
using Viruzurive.BattleScene.Pause;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Arenas.Gladiators;

namespace Viruzurive.Metagame.Arenas.Gladiators;

public sealed class GladiatorBattleConfig : BattleConfig, IGladiatorBattleConfig;

/// <summary>The fight that the player watches after betting on it. Its winner is saved, and the bet is paid in the town.</summary>
public sealed class GladiatorInjection : DefaultBattleInjection
{
    /// <summary>
    /// Null until DoInitialization has run. The property chosen reads it without a check, so
    /// StartGame and ProcessWinBattleResult must come later.
    /// </summary>
    private IGladiatorStorage storage = null!;

    public override bool showRewardsForBattle => false;

    private GladiatorTeamSelectionStatus chosen => (GladiatorTeamSelectionStatus)storage.GetTeamSelection();

    public override bool IsHeroBot(bool isBot, Team team) => true;

    public override bool IsSpellBookAvailable() => false;

    public override BattleType GetBattleType() => BattleType.Gladiator;

    /// <summary>
    /// Compares with the winner of the battle, not with the side bet on, so a lost bet doesn't turn
    /// the result into a defeat.
    /// </summary>
    public override bool IsVictory(Team winner) => winner == SceneManager.Context?.winner;

    public override void StartGame()
    {
        SceneManager.UiGameHud?.Find<UiGameHudGladiator>()?.EnableMode();
        SceneManager.UiGameHud?.EnableGladiatorMode(betOnBlue: chosen == GladiatorTeamSelectionStatus.ATTACKERS);
        ServicesProvider?.Get<IPauseController>()?.EnableGladiatorMode();
        new GameStartSequence().Start();
    }

    public override IEnumerator ShowStartNotification(NotificationHelper notification)
    {
        yield return null;
    }

    /// <summary>Ends the fight. Its result is saved for the bet, whichever side has won.</summary>
    public override void ProcessWinBattleResult(Context context)
    {
        // Without a winner nothing is saved, tracked or shown.
        if (context.winner is not { } winner)
            return;
        // The attackers are team1, because GladiatorFight.SetUp passes them as the player's
        // heroes. If the bet is on the defenders and team1 wins, ATTACKERS_WON is saved, BetLose
        // is tracked, and the sequence gets team2.
        Team betOn = chosen == GladiatorTeamSelectionStatus.ATTACKERS ? winner.match.team1 : winner.match.team2;
        storage.SetStatus(
            (int)(winner == winner.match.team1 ? GladiatorSessionStatus.ATTACKERS_WON : GladiatorSessionStatus.DEFENDERS_WON)
        );
        ServicesProvider?.Get<IAnalyticsTracker>()?.TrackEvent(betOn == winner ? "BetWin" : "BetLose");
        new WinSequence(betOn).Start();
    }

    protected override void DoInitialization(IGameServicesProvider services)
    {
        base.DoInitialization(services);
        storage = services.Require<IGladiatorStorage>();
    }

    protected override void DoLeaveBattle() => ServicesProvider!.Require<IBattleRegimeExit>().EnterRegime(GameRegime.CityBuilder);
}

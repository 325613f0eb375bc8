/*
 * Gives the player a past, heroes, money and duel settings, enters the map, fills both duel teams
 * and then shows a part of the duels. Play is sealed and ends in Open, which shows the lobby and
 * calls Go, where the subclasses take their last steps. Those that continue another subclass call
 * its Go first. The player's state is written before the map is entered, the teams only after the
 * wait for the map to come to rest.
 */
using Viruzurive.Core.Device;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.Duels.Bonuses;
using Viruzurive.Metagame.Duels.Championship;
using Viruzurive.Metagame.Duels.Lobby;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Seasons;
using Viruzurive.Player.Duels.Teams;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Rewards;
using Viruzurive.Server.Towns;

namespace Viruzurive.Gallery.Pages.Campaign;

/// <summary>The lobby of the duels, for a player who has fought some already.</summary>
public class DuelsPage : GamePage
{
    public override string name => "duels";

    protected sealed override void Play(Stage stage)
    {
        stage.Run(2, framesPerSecond: 20);
        stage.Press(Key.Escape);
        // Read once, so that the past duels and the season are reckoned from the same moment.
        int now = services.Require<IClock>().gameTime;
        WorldMemory past = new(services.Require<IPvpWorldStorage>());
        // Each entry is a town, a place, the points and the hours since the duel. The hours are
        // taken off in seconds, so 30 lies 108,000 seconds back, and points above 0 mean a win,
        // which makes -15 the one loss. SampleTowns.History holds the same places, points and
        // hours, so change both to keep them alike.
        foreach (
            (int town, int place, int points, int hours) in ((int, int, int, int)[])
                [(3, 21, 30, 80), (11, 25, 30, 30), (7, 27, -15, 2), (0, 23, 36, 0)]
        )
            past.RememberAttack(new(town, strength: 12, bonus: 2, place, isWon: points > 0, points, now - hours * 3600));
        IHeroesUnlocker unlocker = services.Require<IHeroesUnlocker>();
        foreach (
            (string hero, int level) in ((string, int)[])
                [("WREN", 12), ("MOREL", 9), ("ZAFIRA", 11), ("ALDOUS", 14), ("VELL", 8), ("SIGRUN", 10), ("ORLEN", 6)]
        )
            unlocker.Unlock(hero, level);
        services
            .Require<IRewardBuilder>()
            .BuildFrom(["{'currency':{'silver':900,'gold':50,'wood':300,'res3':1180}}"])
            .Apply(new RewardApplyWithoutEffectsParametersConfig(), ignoreLimits: true, null, null);
        PvpModeStorage storage = services.Require<PvpModeStorage>();
        (storage.modeUnlocked, storage.startTutorialCompleted, storage.readyForDefence) = (true, true, true);
        // The same id gets its level a few steps below, so change it in both places.
        storage.defendersActiveBonusId = "SOUP";
        (storage.currentRank, storage.maxSeasonAchievedRank, storage.unwatchedBattlesTotal) = (25, 23, 2);
        storage.activeSeasonNo = PvpSeasonCalendar.GetSeasonAt(now);
        storage.SetBonusLevel("SOUP", 2);
        storage.SetBonusLevel("OVERTIME", 1);
        services.Require<IWarmodeStorage>().warmodeWorldWatched = true;
        services.Require<IWarmodeStorage>().SetHeroHealth("MOREL", 40);
        WarmodePage.Enter(stage, GameRegime.Warmode);
        // Waits for five calm rounds in a row, about a second, and presses Escape whenever
        // something other than the map is on top. Blocked input or another view resets the count,
        // and after 100 rounds, about 20 seconds, the page goes on regardless.
        for (int quiet = 0, waited = 0; quiet < 5 && waited < 100; waited++)
        {
            stage.Run(.2f, framesPerSecond: 20);
            bool isMap = UIManager.main is IWidgetsStatusProvider { topWidget: IMetagameView };
            if (!isMap)
                stage.Press(Key.Escape);
            quiet = isMap && !services.Require<IInputStatusProvider>().inputBlocked ? quiet + 1 : 0;
        }
        IPvpModeTeams teams = services.Require<IPvpModeTeams>();
        // These names and the defenders' below come from the heroes unlocked above; ALDOUS is in
        // both lists.
        foreach (string hero in (string[])["WREN", "ZAFIRA", "ALDOUS"])
            teams.TryAddHeroToAttackTeam(hero, silent: true, static _ => { });
        foreach (string hero in (string[])["SIGRUN", "ALDOUS"])
            teams.TryAddHeroToDefendersTeam(hero, silent: true, static _ => { });
        Open(stage);
    }

    protected virtual void Open(Stage stage)
    {
        services.Require<IPvpModeLobby>().Show();
        stage.Run(1);
        Go(stage);
    }

    protected virtual void Go(Stage stage) { }
}

/// <summary>A duel at another town's gate.</summary>
public class DuelPage : DuelsPage
{
    public override string name => "duel";

    protected override void Go(Stage stage)
    {
        stage.Click("pvp/ID_LOBBY_PLAY");
        SeeBattle(stage);
    }
}

/// <summary>What a won duel brings.</summary>
public sealed class DuelWonPage : DuelPage
{
    public override string name => "duel-won";
    public override float seconds => 11;

    protected override void Go(Stage stage)
    {
        base.Go(stage);
        stage.Run(5, framesPerSecond: 20);
        LastBlows.StrikeInTurn(stage);
    }
}

/// <summary>
/// Opens the ranks over the lobby, which Open has shown before it calls Go.
/// </summary>
public sealed class DuelRanksPage : DuelsPage
{
    public override string name => "duels-places";

    protected override void Go(Stage stage)
    {
        services.Require<IPvpRanksDisplay>().Show();
        stage.Run(1);
    }
}

/// <summary>A better place, and what it brings.</summary>
public sealed class DuelNewPlacePage : DuelsPage
{
    public override string name => "duels-new-place";

    protected override void Go(Stage stage)
    {
        // Made by hand and shown at once, so no duel has to raise the rank first. Both callbacks
        // are empty, and the reward of 22 gold is written in the same format as the money in Play.
        new NewPvpRankCongratulation(
            services.Require<IMessageDialog>(),
            services.Require<IRewardsModel>(),
            services.Require<IRewardBuilder>(),
            services.Require<IInterpreter>(),
            services.Require<IAudioPlayer>()
        ).ShowWithReward("pvp/ID_RANK_33", "{'currency':{'gold':22}}", static () => { }, static () => { });
        stage.Run(1);
        stage.Press(Key.Enter); // the message about the place; its present follows
        stage.Run(1);
    }
}

public class DuelBonusesPage : DuelsPage
{
    public override string name => "duels-gate";

    protected override void Go(Stage stage)
    {
        services.Require<IDefendersActiveBonusSelector>().Show();
        stage.Run(1);
    }
}

public sealed class DuelBonusPage : DuelBonusesPage
{
    public override string name => "duels-soup";

    protected override void Go(Stage stage)
    {
        base.Go(stage);
        // The base steps have opened the choice of bonuses. The click goes to the first item
        // found, whichever bonus that is, and First throws when there is none.
        stage.Click(stage.world.scenes.FindAll<DefendersBonusItem>().First().sceneObject.rectangle.worldMiddle);
        stage.Run(1);
    }
}

public sealed class DuelHistoryPage : DuelsPage
{
    public override string name => "duels-past";

    protected override void Go(Stage stage)
    {
        stage.Click("pvp/ID_LOBBY_HISTORY");
        stage.Run(1);
    }
}

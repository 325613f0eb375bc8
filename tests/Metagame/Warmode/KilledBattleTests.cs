/*
 * Ends the game in or around battles for provinces, starts it again on the same folder and checks
 * that nothing is lost or paid twice. Play lets the heroes fight by themselves for a number of
 * frames and returns how far they came. Check then opens the folder in a windowless game and works
 * out from the owned provinces and the fallen enemies what the player should have. A second test
 * stops the game at chosen moments around a victory instead of random ones. The folder is the only
 * thing that passes from one game to the next.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.Common.Stores;
using Viruzurive.Engine.Input;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Warmode.Battles;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Warmode;

/// <summary>The game is killed in the midst of battles for provinces, and started again each time.</summary>
public sealed class KilledBattleTests
{
    /// <summary>
    /// Key under which Play counts the battles begun. It lies in the game's own preferences, so the
    /// count outlives the kill together with the save.
    /// </summary>
    private const string Battles = "test_battles";
    /// <summary>
    /// TurnsOfBattle joins battle and turn into one growing number: turn 12 of battle 3 is 3012.
    /// That holds as long as a battle has fewer than 1000 turns.
    /// </summary>
    private const int Now = 1_767_290_400,
        StartWood = 40,
        TurnsOfBattle = 1000;

    [Fact]
    public void Battles_go_on_at_the_same_turn_and_everything_is_won_once()
    {
        // Not a using declaration, because a defeat replaces the folder. The finally block
        // disposes whichever is current.
        FreshFolder folder = new();
        Random moments = new(3);
        try
        {
            for (int kill = 0; kill < KilledProcess.Times; kill++)
            {
                // From 60 to 899 frames of .1 seconds, so the end may come in the city, on the map
                // or in a battle.
                int reached = Play(folder.path, frames: moments.Next(60, 900));
                // After a defeat the sums no longer work out, so the next round begins with a new
                // player.
                if (Check(folder.path, reached))
                    continue;
                folder.Dispose();
                folder = new();
            }
        }
        finally
        {
            folder.Dispose();
        }
    }

    /// <summary>
    /// The three cases end the first game before the victory, after the last enemy's death, and
    /// after the saved battle has been cleared away.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)] // the banner is there
    public void Whoever_has_won_has_won_once(bool hasWon, bool seesBanner)
    {
        using FreshFolder folder = new();
        using (
            GameStage game = new(folder.path, toCity: true, before: static preferences =>
                preferences.SetText("collection_quests", """{"AD2I":"DAY_24"}""")
            )
        )
        {
            game.EnterWarmode();
            game.Attack();
            game.RunUntil(() => SceneManager.Context?.control is not null, 60);
            if (hasWon)
                Win();
            GameService.DoSave();
            game.Run(.03f);
            if (seesBanner)
            {
                // Ending the turn lets the game process the victory. The save's disappearance is
                // the sign that this is done.
                SceneManager.Running.uiGameHud.TurnEndInstant();
                game.RunUntil(() => !BattleInProgress.Exists(game.Preferences));
            }
            Assert.Equal(!seesBanner, BattleInProgress.Exists(game.Preferences));
        }
        using (GameStage game = new(folder.path, toCity: true))
        {
            // Here the saved battle still has living enemies, so the victory has to be brought
            // about in the resumed one.
            if (!hasWon)
            {
                game.RunUntil(() => SceneManager.Context?.control is not null, 60);
                Win();
                SceneManager.Running.uiGameHud.TurnEndInstant();
            }
            if (!seesBanner)
                game.RunUntil(() => SceneManager.Match is { winProcessed: true }, 60);
            // Enter is pressed as long as there is a match. When the victory was settled before
            // the restart, no battle is resumed and the game stays in the city. Otherwise the
            // finished battle leads back to the map.
            game.RunUntil(
                () =>
                {
                    if (SceneManager.Match is not null)
                        game.Stage.Press(Key.Enter);
                    return !game.Runner.isLoading
                        && game.Runner.currentRegime == (seesBanner ? GameRegime.CityBuilder : GameRegime.Warmode);
                },
                60
            );
        }
        // With reached at 0 the comparison of turns can't fail, so this call is about the wood and
        // the experience.
        Assert.True(Check(folder.path, reached: 0));
        using WindowlessGame after = new(folder.path, Now);
        // A victory counted again after the restart would show as a second conquest in the
        // statistics.
        Assert.Equal((2, 1), (after.Get<IProvincesProvider>().GetUserProvinces().Count(), after.Get<IUserStatistics>().grabProvincesTotal));
        // Two heroes of the player's team are human, and so are his enemies.
        Assert.Equal(1, after.Get<IQuestsManager>(SubsystemIdentity.DAILY_QUESTS).GetQuestInfo(2).progress!.achievedValue);

        static void Win()
        {
            SceneContext context = SceneManager.Context!;
            // Goes through a copy, so the team may change while its units die. The health is set
            // to 0 first, and the first unit of the player's team gets the kill.
            foreach (Unit enemy in context.match.team2.units.ToArray())
            {
                enemy.hp = 0;
                StepRecorder.Record(context.match, () =>
                    GameService.GameControl.RegisterDeath(context, enemy, context.match.team1.units[0])
                );
            }
        }
    }

    /// <returns>False after a defeat, since the test can't calculate from then on what the player should have.</returns>
    private static bool Check(string folder, int reached)
    {
        using WindowlessGame game = new(folder, Now);
        IPreferences preferences = game.Get<IPreferences>();
        MatchSave? match = BattleInProgress.Exists(preferences)
            ? SaveFormat.Read(Convert.FromBase64String(preferences.GetText(IngameSaveManager.GetSlotKey(0))))
            : null;
        // Without a saved match the last battle counts as finished, at turn 999. After 3 battles
        // that gives 3999, while a save at turn 12 gives 3012. The result may be ahead of what
        // Play saw, but not behind it.
        int lasting = preferences.GetInt(Battles) * TurnsOfBattle + (match?.context!.turn ?? TurnsOfBattle - 1);
        Assert.True(lasting >= reached, $"It was at {reached} and goes on at {lasting}.");
        if (game.Get<IWarmodeStorage>().GetLastLostBattleProvinceId() >= 0)
            return false;

        IProvincesConfig provinces = game.Get<IConfigsRepository>().GetConfig<IProvincesConfig>("")!;
        IProvince[] owned = [.. game.Get<IProvincesProvider>().GetUserProvinces().Where(province => !province.nativeUserProvince)];
        // Adds up the reward of every province won, built anew from its config. Native provinces
        // were left out above, since no battle was fought for them.
        int wood = owned.Sum(province => game.Get<IRewardBuilder>().BuildFrom([province.rewardConfig]).income!.GetCurrencyAmount("res4"));
        Assert.Equal(StartWood + wood, game.Get<ICurrencyRepository>().GetCurrencyAmount("res4"));

        IEnumerable<string> fallen = owned.SelectMany(province => provinces.GetProvinceDefendersAt(province.id));
        if (match is not null)
        {
            WarmodeBattleSave battle = BattleInProgress.Read<WarmodeBattleSave>(preferences);
            string[] enemies = [.. provinces.GetProvinceDefendersAt(battle.provinceId)];
            // The last character of the slot's id is a digit that counts from 1, so a slot ending
            // in 3 leads to enemies[2]. Enemies already dead in the running battle have to be
            // counted, because their experience has been given out.
            fallen = fallen.Concat(match.team2!.deadUnits.Select(dead => enemies[dead.slotId[^1] - '1']));
        }
        int worth = fallen.Sum(id => game.Get<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY).GetHeroBy(id)!.priceForKill);
        // Only the sum over the heroes is compared, so it doesn't matter who got which share. The
        // points for level 1 are taken off as what a hero starts with.
        Assert.Equal(worth, game.Get<IHeroesRepository>().unlockedUserHeroes.Sum(hero => hero.experience - hero.GetPointsForLevel(1)));
        return true;
    }

    /// <summary>Attacks whatever stands first in the list, again and again. The heroes fight by themselves.</summary>
    /// <returns>The battle and the turn to which the player has come.</returns>
    private static int Play(string folder, int frames)
    {
        using GameStage game = new(folder, toCity: true);
        int reached = 0;
        bool hasLeftCity = false;
        for (int frame = 0; frame < frames; frame++)
        {
            game.Stage.machine.Step(.1f, draws: false);
            if (SceneManager.Match is { } match && SceneManager.Context is { } context)
            {
                // Done in each frame, but only units without an AI whose name belongs to a hero
                // get one, so a resumed battle is taken over too.
                foreach (Unit unit in match.team1.units)
                    if (unit.aiNode is null && GameService.HeroManager.GetById(unit.name) is { } hero)
                        (unit.aiNode, unit.isBot) = (GameService.AiSchemesManager.CreateScheme(hero.pvpAiScheme, hero.pvpAiVar), true);
                if (match.winProcessed)
                    game.Stage.Press(Key.Enter);
                // Without a save there is nothing to resume, so reached keeps the last turn that
                // was seen with one.
                if (BattleInProgress.Exists(game.Preferences))
                    reached = game.Preferences.GetInt(Battles) * TurnsOfBattle + context.turn;
            }
            else if (game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false })
            {
                // Built anew for each attack, so the team and the targets are those of this
                // moment.
                ProvinceAttack attack = new(game.Services);
                if (attack.team.Count == 0)
                    break; // they all have to heal
                // Counted before the battle starts, so its turns already carry the new number. If
                // the game ends in between, Check finds no match and takes this battle as
                // finished.
                game.Preferences.SetInt(Battles, game.Preferences.GetInt(Battles) + 1);
                game.Runner.StartBattleRegime(attack.SetUp(attack.targets.First()));
            }
            else if (game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false } && !hasLeftCity)
            {
                // Leaves the city just once. If the game returns there later, the remaining frames
                // pass without another attack.
                hasLeftCity = true;
                game.Runner.StartWarmodeRegime();
            }
        }
        return reached;
    }
}

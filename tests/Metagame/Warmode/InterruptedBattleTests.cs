/*
 * Breaks battles for provinces off and resumes them from what the preferences hold. One test hands
 * Fight to BrokenGame, which runs whole battles with and without interruptions. Another saves a
 * single battle by hand, spoils one part of the state and runs the loading operation, which must
 * either resume the battle or report one failure. The last starts the game with a save of another
 * version and looks at what the player gets back. WhatHeHas turns heroes and currencies into one
 * string, so that two states can be compared at once.
 */
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Simulation;
using Viruzurive.Common.Content;
using Viruzurive.Common.Routines;
using Viruzurive.Common.Stores;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Warmode.Battles;
using Viruzurive.Player.Boosters;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Warmode;

/// <summary>
/// A battle for a province that is interrupted a hundred times by the game's end must go exactly like an uninterrupted one.
/// </summary>
public sealed class InterruptedBattleTests
{
    /// <summary>
    /// Every windowless game here gets this same time, so the clock can't make two runs differ.
    /// </summary>
    private const int Now = 1_767_290_400,
        Kills = 100;

    /// <summary>
    /// Fight is called with a seed, which also chooses the province: 5 + seed % 6 gives 5 for seed
    /// 0, 10 for seed 5 and 5 again for seed 6.
    /// </summary>
    [Fact]
    public void A_battle_in_a_hundred_pieces_is_the_same_battle() => BrokenGame.Compare(Kills, Fight);

    /// <summary>
    /// The word "nothing" matches no case of the switch, so that save stays whole and is the one
    /// which must go on. It shows that the refusals come from the changes and not from the way the
    /// battle was saved.
    /// </summary>
    [Theory]
    [InlineData("nothing", true)]
    [InlineData("a hero has left the game")]
    [InlineData("nobody has gone")]
    [InlineData("the province has another map")]
    [InlineData("half of the match is written")]
    public void What_cant_be_the_same_battle_is_refused_and_all_else_stays(string change, bool goesOn = false)
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, Now);
        IPreferences preferences = game.Get<IPreferences>();
        IWarmodeStorage storage = game.Get<IWarmodeStorage>();
        IBattleConfig config = game.battles.attack.SetUp(game.battles.attack.targets.First());
        // The injection is initialized before the level is made from the config, and activated
        // only when the battle exists.
        config.battleInjection.Initialize(game.services);
        BotBattle battle = new(config.ToLevel(), GroundJson.Load(ContentFolder.Find(), config.mapName), new(1), config.battleInjection);
        config.battleInjection.Activate();
        new IngameSaveManager(preferences, static () => 0).Save(0, battle.context, timeOut: null);
        battle.Release();
        // Taken after the battle was set up and saved, so the comparison at the end covers only
        // the attempt to resume it.
        string before = WhatHeHas(game);
        // Read before the change, because the cases spoil different things: the team in the
        // storage, this record, or the text of the match in slot 0.
        WarmodeBattleSave save = BattleInProgress.Read<WarmodeBattleSave>(preferences);
        switch (change)
        {
            case "a hero has left the game":
                storage.SetAttackTeamHero("SOMEBODY", 0);
                break;
            case "nobody has gone":
                // The copy lets the loop remove heroes from the team it goes through.
                foreach (string hero in storage.GetAttackTeamHeroes().ToArray())
                    storage.RemoveAttackTeamHero(hero);
                break;
            case "the province has another map":
                save = new(save.provinceId, "two_thrones", []);
                break;
            case "half of the match is written":
                // Keeps the first 100 characters. The range would throw if the text were shorter.
                preferences.SetText(IngameSaveManager.GetSlotKey(0), preferences.GetText(IngameSaveManager.GetSlotKey(0))[..100]);
                break;
        }
        IBattleConfig? resumed = null;
        // Takes the place of the fighting: it only notes which battle was started and answers at
        // once, so resumed stays null exactly when no battle was handed over.
        game.choices.fights = battle =>
        {
            resumed = battle;
            return new(false, 0);
        };
        BattleWarmodeInProgressLoadingOperation operation = new(game.services, save);
        int refused = 0;
        // Must be subscribed before Perform runs, since the whole routine is finished in that one
        // call.
        operation.OnFailed += () => refused++;
        operation.Perform().RunCoroutineWithoutYields();
        // Both halves are needed: a refused battle must not start and must report its failure
        // once, not twice or silently.
        Assert.Equal((goesOn, goesOn ? 0 : 1), (resumed is not null, refused));
        Assert.Equal(before, WhatHeHas(game));
    }

    /// <summary>An update may have changed the rules since.</summary>
    [Fact]
    public void What_was_taken_along_into_a_battle_that_is_thrown_away_is_the_players_again()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true, before: static preferences =>
        {
            preferences.SetInMap("collection_conquest_map", "SMA", "1"); // the battle's beginning has set the army in motion
            BattleInProgress.Write(preferences, new WarmodeBattleSave(1, "meadow_ford", [1]) { version = "0.1" });
        });
        game.RunUntil(() => game.Runner is { isLoading: false, currentRegime: GameRegime.CityBuilder });
        IBoostersStorage boosters = game.Services.Require<IBoostersStorage>();
        // The save names booster 1 alone. Booster 0 is the counterproof that the game doesn't
        // simply give back everything.
        Assert.Equal((false, true), (boosters.BoosterBought(0), boosters.BoosterBought(1)));
        Assert.False(game.Services.Require<IWarmodeStorage>().ShouldMoveActiveArmy());
    }

    /// <summary>
    /// A hero A with 5 experience and 40 of res4 would give "A 5 res4 40". Order counts as well, so
    /// both sides must list heroes and currencies alike.
    /// </summary>
    private static string WhatHeHas(WindowlessGame game) =>
        string.Join(
            ' ',
            game.Get<IHeroesRepository>()
                .unlockedUserHeroes.Select(hero => $"{hero.id} {hero.experience}")
                .Concat(
                    game.Get<ICurrencyRepository>()
                        .GetSupportedCurrencies()
                        .Select(currency => $"{currency} {game.Get<ICurrencyRepository>().GetCurrencyAmount(currency)}")
                )
        );

    /// <param name="moments">
    /// Receives the state of the battle and everybody's health at each interruption, or where one would have been.
    /// </param>
    /// <returns>What the heroes know afterwards, and what the player has.</returns>
    private static string Fight(int seed, bool isKilled, List<string> moments)
    {
        using FreshFolder folder = new();
        using BrokenGame player = new(() => new(folder.path, Now), seed, isKilled, moments);
        // The enemies are strong enough to kill some of the heroes, which changes the others' share of the experience.
        player.Fight(
            player.game.battles.attack.SetUp(player.game.Get<IProvincesProvider>().GetProvinceBy(5 + seed % 6)!),
            new(seed),
            static services => new BattleWarmodeInProgressLoadingOperation(
                services,
                BattleInProgress.Read<WarmodeBattleSave>(services.Require<IPreferences>())
            )
        );
        // Once the battle is over its save must be gone, or the next start would resume a battle
        // whose reward has been paid.
        Assert.False(BattleInProgress.Exists(player.game.Get<IPreferences>()));
        return WhatHeHas(player.game);
    }
}

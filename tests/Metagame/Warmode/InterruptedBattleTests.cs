using Viruzurive.Battle.Ai;
using Viruzurive.Battle.Rules.Choices;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Battle.Simulation;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Common.Routines;
using Viruzurive.Common.Stores;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Warmode.Battles;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Tests.Metagame.Warmode;

/// <summary>Whoever fights a province's battle in a hundred pieces, with the game's end between each two, has the same battle as who fights it in one go.</summary>
public sealed class InterruptedBattleTests
{
    private const int Now = 1_767_290_400, Kills = 100;

    [Fact]
    public void A_battle_in_a_hundred_pieces_is_the_same_battle()
    {
        List<string> broken = [], whole = [];
        for (int seed = 1; broken.Count < Kills; seed++)
        {
            int before = broken.Count;
            string learned = Fight(seed, isKilled: true, broken);
            Assert.Equal(Fight(seed, isKilled: false, whole), learned);
            Assert.Equal(whole[before..], broken[before..]);
        }
    }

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
        config.battleInjection.Initialize(game.services);
        BotBattle battle = new(config.ToLevel(), GroundJson.Load(ContentFolder.Find(), config.mapName), new(1), config.battleInjection);
        config.battleInjection.Activate();
        new IngameSaveManager(preferences, static () => 0).Save(0, battle.context, timeOut: null);
        battle.Release();
        string before = WhatHeHas(game);
        WarmodeBattleSave save = BattleInProgress.Read<WarmodeBattleSave>(preferences);
        switch (change)
        {
            case "a hero has left the game": storage.SetAttackTeamHero("SOMEBODY", 0); break;
            case "nobody has gone": foreach (string hero in storage.GetAttackTeamHeroes().ToArray()) storage.RemoveAttackTeamHero(hero); break;
            case "the province has another map": save = new(save.provinceId, "two_thrones", []); break;
            case "half of the match is written": preferences.SetText(IngameSaveManager.GetSlotKey(0), preferences.GetText(IngameSaveManager.GetSlotKey(0))[..100]); break;
        }
        Resumed resumed = new(game.services);
        BattleWarmodeInProgressLoadingOperation operation = new(resumed, save);
        int refused = 0;
        operation.OnFailed += () => refused++;
        operation.Perform().RunCoroutineWithoutYields();
        Assert.Equal((goesOn, goesOn ? 0 : 1), (resumed.config is not null, refused));
        Assert.Equal(before, WhatHeHas(game));
    }

    private static string WhatHeHas(WindowlessGame game) => string.Join(' ', game.Get<IHeroesRepository>().unlockedUserHeroes.Select(hero => $"{hero.id} {hero.experience}")
        .Concat(game.Get<ICurrencyRepository>().GetSupportedCurrencies().Select(currency => $"{currency} {game.Get<ICurrencyRepository>().GetCurrencyAmount(currency)}")));

    /// <param name="moments">Gets what the rules know and everybody's health at each end of the game, or where it would be.</param>
    /// <returns>What the heroes know afterwards, and what the player has.</returns>
    private static string Fight(int seed, bool isKilled, List<string> moments)
    {
        using FreshFolder folder = new();
        Random ends = new(seed);
        WindowlessGame game = new(folder.path, Now);
        try
        {
            // Strong enough for somebody to fall: what the others learn then is another share.
            IBattleConfig config = game.battles.attack.SetUp(game.Get<IProvincesProvider>().GetProvinceBy(5 + seed % 6)!);
            BotBattle battle = Begin(new(seed), save: null);
            config.battleInjection.OnLevelStarted();
            config.battleInjection.Activate();
            while (!battle.isOver)
            {
                // Who begins his turn anew thinks anew: so does he who was not interrupted.
                AiTurn turn = new(battle.context.activeUnit!, new AiService().InitWithContext(battle.context));
                bool isEnd = false;
                while (turn.goesOn && !isEnd)
                {
                    turn.Step().RunCoroutineWithoutYields();
                    isEnd = ends.Next(60) == 0;
                }
                bool isDone = !turn.goesOn;
                turn.Release();
                if (isDone) battle.PassTurn();
                if (!isEnd || battle.isOver) continue;
                if (isKilled) Restart();
                moments.Add($"{StateHash.Of(battle.context)} {string.Join(' ', battle.match.units.Select(unit => $"{unit.name} {unit.hp}"))}");
            }
            if (battle.context.winner == battle.match.team1) config.battleInjection.ProcessSuccessBattleResult(static _ => { });
            else config.battleInjection.ProcessLostBattleResult(static () => { });
            battle.Release();
            game.EndFrame();
            Assert.False(BattleInProgress.Exists(game.Get<IPreferences>()));
            return WhatHeHas(game);

            void Restart()
            {
                new IngameSaveManager(game.Get<IPreferences>(), static () => 0).Save(0, battle.context, timeOut: null);
                game.EndFrame();
                RandomState chance = battle.match.randomGenerator.State;
                battle.Release();
                game.Dispose();
                game = new(folder.path, Now);
                IPreferences preferences = game.Get<IPreferences>();
                Resumed resumed = new(game.services);
                new BattleWarmodeInProgressLoadingOperation(resumed, BattleInProgress.Read<WarmodeBattleSave>(preferences)).Perform().RunCoroutineWithoutYields();
                config = resumed.config!;
                _ = game.battles;
                battle = Begin(new(0), new IngameSaveManager(preferences, static () => 0).Load(0));
                battle.match.randomGenerator.State = chance;
                config.battleInjection.Activate();
            }

            BotBattle Begin(RandomGenerator chance, MatchSave? save)
            {
                config.battleInjection.Initialize(game.services);
                BotBattle begun = new(config.ToLevel(), GroundJson.Load(ContentFolder.Find(), config.mapName), chance, config.battleInjection, save);
                foreach (Unit unit in begun.match.team1.units)
                    if (GameService.HeroManager.GetById(unit.name) is { } hero) unit.aiNode = GameService.AiSchemesManager.CreateScheme(hero.pvpAiScheme, hero.pvpAiVar);
                return begun;
            }
        }
        finally
        {
            game.Dispose();
        }
    }

    /// <summary>Takes the battle that the start would open a window for.</summary>
    private sealed class Resumed(IGameServicesProvider services) : IGameServicesProvider, IBattleRegimeStarter
    {
        public IBattleConfig? config { get; private set; }

        public void StartBattleRegime(IBattleConfig battleConfig) => config = battleConfig;
        public void Register<T>(T entity, GameData dataId) where T : class => services.Register(entity, dataId);
        public void Register<T>(T entity, string name, GameData dataId) where T : class => services.Register(entity, name, dataId);
        public void Clear(GameData dataId) { }
        public T? Get<T>() where T : class => Get<T>("");
        public T? Get<T>(string name) where T : class => typeof(T) == typeof(IBattleRegimeStarter) ? (T)(object)this : services.Get<T>(name);
    }
}

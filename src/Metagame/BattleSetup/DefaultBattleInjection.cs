using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Pause;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.PlayerView.Heroes;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.BattleSetup;

/// <summary>A battle with no metagame behind it: nothing is counted and nothing is kept.</summary>
public class DefaultBattleInjection : BattleInjection
{
    private const int TooltipDistance = 44;

    private IPauseController? pauseController;
    private IHeroInfoDisplay? heroInfoDisplay;
    private IHeroesRepository? heroes;
    private HeroPropertiesHelper? heroPropertiesHelper;

    public override bool canBeRatedAfterBattle => false;
    public override string rateMeParameters => "";
    public override bool showRewardsForBattle => true;
    public override bool isSaveAvailable => false;

    /// <summary>The talks that the map has for its own teams, as JSON.</summary>
    public string? scenarioSpeech { get; set; }

    /// <param name="lasting">The services of the whole game.</param>
    /// <param name="createdCallback">Called with the injection, which is the current one by then.</param>
    public static IEnumerator Create(IGameServicesProvider lasting, Action<DefaultBattleInjection>? createdCallback)
    {
        GameServicesProvider services = Borrow(lasting);
        services.Register(lasting.Require<IPreferences>(), GameData.Metagame);
        yield return new InjectionStarter(services, 1).LoadData();
        DefaultBattleInjection injection = new();
        injection.Initialize(services);
        // A hero who hasn't joined the player yet fights as a beginner here.
        foreach (IHero hero in injection.heroes?.userHeroes ?? [])
            hero.currentLevel = Math.Max(hero.currentLevel, 1);
        createdCallback?.Invoke(injection);
    }

    /// <summary>Gives a battle those services of the game that it needs, and leaves the game itself as it is.</summary>
    internal static GameServicesProvider Borrow(IGameServicesProvider lasting)
    {
        GameServicesProvider services = new();
        Lend<IAssetsProvider>(SubsystemIdentity.RESOURCES_ASSET_BUNDLE);
        Lend<Transform>(SubsystemIdentity.UI_MANAGER);
        Lend<IInterpreter>();
        Lend<IAudioPlayer>();
        Lend<ICoroutineStarter>();
        Lend<IConfigsRepository>();
        Lend<IClock>();
        Lend<IMessageDialog>();
        Lend<IQuestionDialog>();
        Lend<IWaitDialog>();
        Lend<IInfoWidget>();
        Lend<HeroPropertiesHelper>();
        Lend<ISpritesSheet>(SubsystemIdentity.COMMON_SPRITES);
        Lend<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
        services.Register(new FakeProgressView(), GameData.Battle);
        return services;

        // The end of the battle clears the sections of this container, but not those of the game's own: borrowed services live on.
        void Lend<T>(string name = "")
            where T : class => services.Register(lasting.Require<T>(name), name, GameData.Metagame);
    }

    public override void StartGame() => SceneManager.Get?.StartGame();

    public override BattleType GetBattleType() => BattleType.Normal;

    public override string? GetScenarioSpeechConfig() => scenarioSpeech;

    public override IBattleParticipant? GetParticipantBy(string heroId) => null;

    public override void RegisterBattleUnit(Unit unit) { }

    public override void UnitSpellAppliedWith(int fire, int air, int earth, int water) { }

    public override void ElementCollected(TokenTypeEnum token, int amount) { }

    public override void DamageCaused(int amount) { }

    public override void AlliesXPRestored(int amount) { }

    public override void ShowHeroInfo(Unit hero, Alignment alignment)
    {
        if (heroes?.GetHeroBy(hero.hero.id) is not { } known || heroInfoDisplay is null)
        {
            ShowShortly(hero, alignment);
            return;
        }
        BattleHero shown = new(known, hero, isHeroFromMetagame: false, heroPropertiesHelper!, useInventory: false);
        heroInfoDisplay.ShowShortInfo(
            new(
                shown,
                shown,
                showInventoryInfo: false,
                heroIsMercenary: false,
                allowSkinsChange: false,
                alignment,
                singleMode: false,
                rerollAvailable: false,
                levelUpAvailable: false
            )
        );
    }

    public override void HideHeroInfo()
    {
        heroInfoDisplay?.HideShortInfo();
        SceneManager.UiGameHud?.shortTooltip.Hide();
    }

    public override void ShowPauseView() => pauseController?.Show();

    public override void HidePauseView() => pauseController?.Hide();

    public override void ProcessWinBattleResult(Context context)
    {
        if (context.winner is { } winner)
            new WinSequence(winner).Start();
    }

    public override void ProcessSuccessBattleResult(Action<bool> resultAppliedCallback) => resultAppliedCallback(true);

    public override void ProcessLostBattleResult(Action resultAppliedCallback) => resultAppliedCallback();

    protected override void DoInitialization(IGameServicesProvider services)
    {
        pauseController = services.Get<IPauseController>();
        heroInfoDisplay = services.Get<IHeroInfoDisplay>();
        heroes = services.Get<IHeroesRepository>();
        heroPropertiesHelper = services.Get<HeroPropertiesHelper>();
    }

    /// <summary>Called when the player leaves the battle; whoever started it decides what follows.</summary>
    public Action? left { get; set; }

    protected override void DoLeaveBattle()
    {
        foreach (GameData section in (GameData[])[GameData.Battle, GameData.Common, GameData.Permanent])
            ServicesProvider?.Clear(section);
        left?.Invoke();
    }

    // There are no speech cards here, so a short tooltip shows the line. Lines in the middle are left out: nothing would take them away
    // again.
    private static void ShowShortly(Unit hero, Alignment alignment)
    {
        if (alignment != Alignment.Center && SceneManager.GroundView?.GetUnitById(hero) is { } view)
            SceneManager.UiGameHud?.shortTooltip.Show(hero, view.transform, TooltipDistance);
    }
}

using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Statistics;

namespace Viruzurive.Metagame.Lessons.FirstBattle;

/// <summary>The battle in which the player learns to fight. Once it is won it never comes again. The story follows it.</summary>
public sealed class BattleTutorialInjection(IHeroesRepository heroesRepository) : MetagameInjection(heroesRepository)
{
    private const string CompletedProtectedKey = "TUTOR_COMPLETED";

    public override bool canBeRatedAfterBattle => false;
    public override string rateMeParameters => "";
    public override bool showRewardsForBattle => true;
    public override bool isSaveAvailable => false;

    /// <summary>The talks that its map has, as JSON.</summary>
    public string? scenarioSpeech { get; init; }

    protected override GameRegime exitRegime => GameRegime.Comics;
    protected override string battleRegimeId => "tutorial";

    public override BattleType GetBattleType() => BattleType.Normal;

    public override string? GetScenarioSpeechConfig() => scenarioSpeech;

    /// <summary>The computer leads the second team only. In other battles it may lead the player's heroes, too.</summary>
    public override bool IsHeroBot(bool isBot, Team team) => team == team.match.team2;

    /// <summary>While a lesson runs, a mouse that only rests on a hero calls no card, since it would cover what is being explained.</summary>
    public override void ShowHeroInfo(Unit hero, Alignment alignment)
    {
        if (alignment == Alignment.Center || ServicesProvider!.Get<ITutorial>() is not { isRunning: true })
            base.ShowHeroInfo(hero, alignment);
    }

    /// <summary>
    /// The last enemy's death is the victory. He still has something to say, and whoever closes the game meanwhile needn't fight again.
    /// </summary>
    public override void HeroKilled(Unit? killer, Unit victim)
    {
        base.HeroKilled(killer, victim);
        if (!victim.team.isPlayers && !victim.team.aliveUnits.Any())
            KeepVictory();
    }

    public override void ProcessSuccessBattleResult(Action<bool> resultAppliedCallback)
    {
        KeepVictory();
        resultAppliedCallback(true);
    }

    /// <summary>A defeat keeps nothing: the story follows all the same, and the next start of the game begins with the lessons.</summary>
    public override void ProcessLostBattleResult(Action resultAppliedCallback) => resultAppliedCallback();

    protected override IBattleParticipants CreateBattleParticipants(
        IBattleStatistics? statistics,
        IEnumerable<IHero> userHeroes,
        IEnumerable<IHero> enemyHeroes,
        IHeroesMaxLevelsProvider maxLevelsProvider
    ) => new BattleTutorialParticipants(statistics, userHeroes, enemyHeroes, maxLevelsProvider);

    protected override void ProcessLeaveGameResult() { }

    private void KeepVictory()
    {
        ServicesProvider!.Require<IPreferences>().SetInt(ITutorialStorage.FirstBattleKey, 1);
        ServicesProvider!.Require<IDeviceProtectedLocalStorage>().SaveValue(CompletedProtectedKey, "1");
    }
}

/// <summary>The heroes of the first battle. They get no experience, since there is no profile yet that could keep it.</summary>
public sealed class BattleTutorialParticipants(
    IBattleStatistics? statistics,
    IEnumerable<IHero> userHeroes,
    IEnumerable<IHero> enemyHeroes,
    IHeroesMaxLevelsProvider maxLevelsProvider
) : MetagameBattleParticipants(statistics, userHeroes, enemyHeroes, maxLevelsProvider)
{
    protected override bool heroesCanGetExperience => false;
}

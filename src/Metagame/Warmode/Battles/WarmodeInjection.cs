/*
 * Runs a battle for a province: supplies the battle with stored health, boosted values and speech,
 * and hands its outcome to ProvinceBattleResult. The province must be set before DoInitialization,
 * which reads it and fetches the services that most other methods need. Activate writes the first
 * save, and kills and revivals then refresh it. Victory, defeat and giving up each report to the
 * result in their own way, but all finish in EndBattle.
 */
using Viruzurive.Art.Chapters;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.Common.Stores;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Frames;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.BattleSetup.Boosters;
using Viruzurive.Metagame.Warmode.Tips;
using Viruzurive.Player.Boosters;
using Viruzurive.Player.City;
using Viruzurive.Player.Events;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Ads;

namespace Viruzurive.Metagame.Warmode.Battles;

/// <summary>
/// Both events carry the province's id. The first comes from Activate, the second from a victory,
/// unless its result is ArmyOnly.
/// </summary>
public interface IAttackedProvinceStatusHandler
{
    event Action<int> OnProvinceBattleStarted;
    event Action<int> OnProvinceOwned;
}

public interface IBoostersApplicationHandler
{
    /// <summary>
    /// Raised after the boosters have been marked as no longer bought; a battle without activated
    /// boosters doesn't raise it.
    /// </summary>
    event Action OnBoostersApplied;
}

/// <summary>The battle for a province. What its end changes, <see cref="ProvinceBattleResult"/> says.</summary>
public class WarmodeInjection(IHeroesRepository heroesRepository)
    : MetagameInjection(heroesRepository),
        IAttackedProvinceStatusHandler,
        IBoostersApplicationHandler
{
    /// <summary>
    /// The level itself counts: a city of level 35 allows revival, one of level 34 doesn't.
    /// </summary>
    private const int RevivalCityLevel = 35;
    private const int FirstProvince = 1,
        FirstRatedProvince = 4;

    private IPreferences preferences = null!;
    private IWarmodeStorage storage = null!;
    private IGameConfig gameConfig = null!;
    private IEnemyArmiesConfig armiesConfig = null!;
    private ProvinceBattleResult result = null!;
    /// <summary>
    /// May be null. Then canDoubleExperience is false and DoubleExperience answers its callback
    /// with false.
    /// </summary>
    private IDoubleExperienceAds? doubleExperienceAds;
    private bool allowHeroesRevive;
    /// <summary>
    /// Limits the LevelTipUsed event to the first tip that was really shown, however often the
    /// player asks.
    /// </summary>
    private bool victoryTipAlreadyShown;

    public event Action<int>? OnProvinceBattleStarted;
    public event Action<int>? OnProvinceOwned;
    public event Action? OnBoostersApplied;

    public IProvince attackedProvince { get; private set; } = null!;

    /// <summary>The boosters that the player has taken along; null when there were none.</summary>
    public IBoostersPack? boostersPack { get; private set; }

    /// <summary>The save of the battle, if an interrupted one is continued.</summary>
    public WarmodeBattleSave? resumed { private get; init; }

    public override bool isWarmode => true;
    /// <summary>
    /// The storage counts chapters from 0 and the lands from 1, so chapter 0 reads land 1. The
    /// province's id serves as its position in the land's list; an id beyond the list gives null.
    /// </summary>
    public override string? landmark =>
        ChapterLand
            .Read(World.current.resources.content, storage.currentChapter + 1)
            .provinces.ElementAtOrDefault(attackedProvince.id)
            ?.landmark;
    public override bool isSaveAvailable => true;
    public override bool showRewardsForBattle => true;

    /// <summary>
    /// In chapter 0, province 3 can't be rated and province 4 can; from chapter 1 on, the id no
    /// longer matters.
    /// </summary>
    public override bool canBeRatedAfterBattle => attackedProvince.id >= FirstRatedProvince || storage.currentChapter > 0;

    public override string rateMeParameters => $"province{attackedProvince.id}";
    public override bool isReviveEnabled => allowHeroesRevive;
    public override bool canSurrender => mainTutorialCompleted;
    public override bool hasTipToPassLevel => attackedProvince.tip is not null;
    public override bool canDoubleExperience => participants.earnedAnyExperience && !x2ExpModeEnabled && doubleExperienceAds?.ready == true;

    protected override GameRegime exitRegime => GameRegime.Warmode;
    protected override string battleRegimeId => "Warmode";

    private bool isAgainstArmy => attackedProvince.hasEnemyArmy;
    private IReadOnlyList<int> activatedBoosters => boostersPack?.activatedIndexes ?? [];

    public void SetAttackedProvince(IProvince province) => attackedProvince = province;

    public void SetBoostersPack(IBoostersPack? pack) => boostersPack = pack;

    /// <summary>
    /// CreateBattleParticipants passes the flag on, so it has to be set before that. It also rules
    /// out doubling by an ad and skips saving the heroes' health after victory or defeat.
    /// </summary>
    public void SetX2ExpMode(bool enabled) => x2ExpModeEnabled = enabled;

    public override BattleType GetBattleType() => BattleType.Normal;

    /// <summary>Heroes fight in the coats that they wear.</summary>
    public override IBattleParticipant? GetParticipantBy(string heroId) =>
        heroesRepository.GetActiveSkin(heroId) ?? heroesRepository.GetHeroBy(heroId);

    /// <summary>
    /// The player's heroes bring the health kept in the storage, so wounds carry over between
    /// battles; for others the base class decides.
    /// </summary>
    public override int GetParticipantHealth(string heroId) =>
        playerHeroesIds.Contains(heroId) ? storage.GetHeroHealth(heroId) : base.GetParticipantHealth(heroId);

    /// <summary>
    /// This and the methods for might, regeneration, luck, energy and damage return the value
    /// unchanged when BoostersOf gives null, as it does for enemies.
    /// </summary>
    public override int GetHpForMatch(Unit unit, int hp) => BoostersOf(unit)?.IncreaseHitpoints(hp) ?? hp;

    public override int GetMightForMatch(Unit unit, int might) => BoostersOf(unit)?.IncreaseAttack(might) ?? might;

    public override int GetRegenerationForMatch(Unit unit, int regeneration) =>
        BoostersOf(unit)?.IncreaseRegeneration(regeneration) ?? regeneration;

    public override int GetLuckForMatch(Unit unit, int luck) => BoostersOf(unit)?.IncreaseLuck(luck) ?? luck;

    public override int GetEnergyForMatch(Unit unit, int energy) => BoostersOf(unit)?.IncreaseEnergy(energy) ?? energy;

    public override int GetInputDamageBonus(Unit unit, int inputDamageBonus) =>
        BoostersOf(unit)?.IncreaseArmor(inputDamageBonus) ?? inputDamageBonus;

    public override int GetRandomSpeechChainsCount() => attackedProvince.randomSpeechChainsCount;

    public override int GetRandomSpeechChainLength() => attackedProvince.randomSpeechChainLength;

    /// <summary>
    /// An active army's speech takes precedence. The province's own is used when there is no army,
    /// and also when the storage names no active one.
    /// </summary>
    public override string? GetScenarioSpeechConfig() =>
        ActiveArmy is { } army ? armiesConfig.GetScenarioSpeechConfig(army) : attackedProvince.scenarioSpeechConfig;

    /// <summary>
    /// An army's status is kept in the storage, while a province's is derived: "1" once the player
    /// has conquered it, otherwise "0". That is why the setter below stores nothing for a province.
    /// </summary>
    public override string? GetScenarioSpeechConfigStatus() =>
        ActiveArmy is { } army ? storage.GetScenarioSpeechArmyConfigStatus(army)
        : storage.GetProvinceWasConquestByUser(attackedProvince.id) ? "1"
        : "0";

    public override void SetScenarioSpeechConfigStatus(string status)
    {
        if (ActiveArmy is { } army)
            storage.SetScenarioSpeechArmyConfigStatus(army, status);
    }

    /// <summary>Saves the battle as begun, so that it is continued if the game is closed.</summary>
    public override void Activate()
    {
        analyticsTracker.TrackDebugInfo(
            new Dictionary<string, object> { ["province"] = attackedProvince.name, ["team"] = playerHeroesStr }
        );
        OnProvinceBattleStarted?.Invoke(attackedProvince.id);
        // Has to write without asking whether a save exists: HeroKilled and HeroRevived only
        // refresh an existing one, so without this step no kill would be saved.
        SaveBattle();
    }

    /// <summary>Boosters are used up by the battle's beginning, not by its end.</summary>
    public override void OnLevelStarted()
    {
        if (activatedBoosters.Count == 0)
            return;
        IBoostersStorage boosters = ServicesProvider!.Require<IBoostersStorage>();
        // Only the storage changes. The pack keeps its activated indices, so the bonuses last for
        // the whole battle and later saves still list them.
        foreach (int index in activatedBoosters)
            boosters.SetBoosterBought(index, false);
        OnBoostersApplied?.Invoke();
    }

    public override void OnStartNewRound(int roundNumber)
    {
        // Rounds are tracked only in province 1 of the first chapter, and only until the main
        // tutorial is completed.
        if (mainTutorialCompleted || storage.currentChapter != 0 || attackedProvince.id != FirstProvince)
            return;
        analyticsTracker.TrackEvent("Battle1Round", new Dictionary<string, object> { ["round"] = roundNumber });
    }

    /// <summary>Saves the experience for a kill together with the kill itself.</summary>
    public override void HeroKilled(Unit? killer, Unit victim)
    {
        base.HeroKilled(killer, victim);
        // Checks first, because a kill reported after EndBattle would otherwise write the finished
        // battle back as one to be continued.
        if (BattleInProgress.Exists(preferences))
            SaveBattle();
    }

    public override void HeroRevived(Unit revivedHero)
    {
        base.HeroRevived(revivedHero);
        if (BattleInProgress.Exists(preferences))
            SaveBattle();
    }

    /// <summary>Starts preparing the map while the player reads the result, since that takes longest on the way back.</summary>
    public override void ProcessWinBattleResult(Context context)
    {
        base.ProcessWinBattleResult(context);
        World.current.resources.Prepare<byte[]>(ChapterLand.FolderOf(storage.currentChapter + 1));
    }

    public override void ProcessSuccessBattleResult(Action<bool> resultAppliedCallback)
    {
        UpdateBattleStatistics();
        NotifyBattleFinished();
        // The kind of victory steers the next two steps: only Conquered is tracked, and ArmyOnly
        // alone doesn't report the province as owned.
        ProvinceVictory victory = result.Win(ServicesProvider!.Get<IGameEventsObjectsRepository>()?.GenerateActiveObjects(battleRegimeId));
        if (victory == ProvinceVictory.Conquered)
            TrackProvince("ProvinceGet", new() { ["tutorCompleted"] = mainTutorialCompleted });
        if (victory != ProvinceVictory.ArmyOnly)
            OnProvinceOwned?.Invoke(attackedProvince.id);
        if (!x2ExpModeEnabled)
            result.SaveHeroesHealth(playerUnits, gameConfig.heroHealVictoryBonus);
        // The saves must be gone before the callback lets the game move on, or a battle already
        // rewarded could be continued.
        EndBattle();
        resultAppliedCallback(true);
    }

    public override void ProcessLostBattleResult(Action resultAppliedCallback)
    {
        NotifyBattleFinished();
        result.Lose();
        if (!x2ExpModeEnabled)
            result.SaveHeroesHealth(playerUnits, bonus: 0);
        EndBattle();
        resultAppliedCallback();
    }

    public override IRewardInfo? GetBattleRewardInfo() => result.rewardInfo;

    public override string TellLackOfRoom() => result.lackOfRoom;

    public override void ShowLevelVictoryTip()
    {
        // The tip is for the first conquest, so against an army or in a province conquered before,
        // the player gets a message instead.
        if (isAgainstArmy || storage.GetProvinceWasConquestByUser(attackedProvince.id))
        {
            ServicesProvider!.Require<IMessageDialog>().ShowMessageId("default/ID_WARMODE_TIP_NO_ACTUAL", closedCallback: null);
            return;
        }
        ServicesProvider!
            .Get<IWarmodeTip>()
            ?.ShowFor(attackedProvince, victoryTipAlreadyShown, wasShown =>
            {
                // A tip that wasn't shown leaves the flag alone, so a later successful attempt is
                // still tracked.
                if (!wasShown || victoryTipAlreadyShown)
                    return;
                victoryTipAlreadyShown = true;
                TrackProvince("LevelTipUsed", []);
            });
    }

    public override void DoubleExperience(Action<bool>? finishedCallback)
    {
        if (doubleExperienceAds is null)
        {
            finishedCallback?.Invoke(false);
            return;
        }
        // These sums are handed to the ad; the earnings themselves change only after the reward. A
        // hero who earned 30 is listed with 60, and one who earned nothing is left out.
        OrderedDictionary<string, int> doubled = [];
        foreach (IHero hero in GetHeroes(playerHeroesIds))
            if (participants.GetEarnedExperience(hero.id) is > 0 and int earned)
                doubled[hero.nameId] = 2 * earned;
        doubleExperienceAds.TryShow(doubled, rewarded =>
        {
            if (rewarded)
            {
                // The flag makes canDoubleExperience false from here on, so 30 becomes 60 but
                // can't become 120.
                x2ExpModeEnabled = true;
                participants.MultiplyEarnedExperience(2);
            }
            finishedCallback?.Invoke(rewarded);
        });
    }

    /// <summary>
    /// Being selected isn't enough: a mercenary who isn't in this battle's team doesn't count.
    /// </summary>
    protected override bool IsHeroMercenary(string heroId) => heroId == storage.selectedMercenaryId && playerHeroesIds.Contains(heroId);

    /// <summary>
    /// Must return WarmodeBattleParticipants, since SaveBattle casts to that type. A continued
    /// battle gets its fallen heroes and earned experience back here, before anyone uses the
    /// participants.
    /// </summary>
    protected override IBattleParticipants CreateBattleParticipants(
        IBattleStatistics? statistics,
        IEnumerable<IHero> userHeroes,
        IEnumerable<IHero> enemyHeroes,
        IHeroesMaxLevelsProvider maxLevelsProvider
    )
    {
        WarmodeBattleParticipants created = new(
            statistics,
            userHeroes,
            enemyHeroes,
            maxLevelsProvider,
            x2ExpModeEnabled,
            storage.selectedMercenaryId
        );
        if (resumed is not null)
            created.Restore(resumed.fallen, resumed.experience);
        return created;
    }

    /// <summary>Giving up has a price: all heroes come home as if they had fallen.</summary>
    protected override void ProcessLeaveGameResult()
    {
        // Health is set to zero before it is saved, and without a bonus, so nothing of it
        // survives. Unlike defeat, this also applies in the mode of doubled experience.
        foreach (Unit unit in playerUnits)
            unit.hp = 0;
        result.GiveUp();
        result.SaveHeroesHealth(playerUnits, bonus: 0);
        EndBattle();
    }

    protected override void DoInitialization(IGameServicesProvider services)
    {
        preferences = services.Require<IPreferences>();
        storage = services.Require<IWarmodeStorage>();
        storage.SetShouldMoveActiveArmy(true);
        storage.SetLastStartedBattleProvinceId(attackedProvince.id);
        IConfigsRepository configs = services.Require<IConfigsRepository>();
        armiesConfig = configs.GetConfig<IEnemyArmiesConfig>("")!;
        gameConfig = configs.GetConfig<IGameConfig>("")!;
        // The result is tied to the province set at this moment; a later SetAttackedProvince
        // wouldn't reach it.
        result = new(services, attackedProvince);
        allowHeroesRevive = services.Require<ICityLevelProvider>().currentCityLevel >= RevivalCityLevel;
        doubleExperienceAds = services.Get<IDoubleExperienceAds>();
        // Comes last so that overrides which the base class may call, such as
        // CreateBattleParticipants with its use of the storage, find the fields filled.
        base.DoInitialization(services);
    }

    private string? ActiveArmy => isAgainstArmy ? storage.GetActiveArmy()?.armyId : null;

    /// <summary>
    /// Unit names are compared with hero ids. A unit on the player's side that isn't one of the
    /// chosen heroes gets no bonus either.
    /// </summary>
    private IBoostersPack? BoostersOf(Unit unit) =>
        boostersPack is not null && unit.team.isPlayers && playerHeroesIds.Contains(unit.name) ? boostersPack : null;

    private void SaveBattle()
    {
        WarmodeBattleParticipants heroes = (WarmodeBattleParticipants)participants;
        // Copies the lists, so the save is a snapshot of this moment. Boosters are stored as
        // indices, not as the pack itself.
        WarmodeBattleSave save = new(attackedProvince.id, attackedProvince.map, [.. activatedBoosters])
        {
            fallen = [.. heroes.fallen],
            experience = new(heroes.earnings),
        };
        BattleInProgress.Write(preferences, save);
    }

    /// <summary>
    /// Called last on each way out, after the heroes' health has been dealt with and before any
    /// callback.
    /// </summary>
    private void EndBattle()
    {
        ResetSaves();
        result.ReleaseMercenary(playerHeroesIds);
    }

    /// <summary>
    /// Adds to the dictionary it is given, so callers pass a new one each time. The chapter is
    /// reported counting from 1.
    /// </summary>
    private void TrackProvince(string id, Dictionary<string, object> more)
    {
        more["chapter"] = storage.currentChapter + 1;
        more["provinceId"] = attackedProvince.id;
        analyticsTracker.TrackEvent(id, more);
    }
}

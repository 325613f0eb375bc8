using Viruzurive.Battle.Ai;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleScene.Skins;
using Viruzurive.Core.Pictures;

namespace Viruzurive.BattleScene;

/// <summary>
/// The seam between a battle and whatever started it. The battle asks the current one for all that depends on its kind, and reports to it
/// all that happens. Each kind of battle has its own; what is answered here holds for most.
/// </summary>
public abstract class BattleInjection : ObjectUnderProfiler, IBattleInjection
{
    /// <summary>The connection of this thread's battle, or none between battles.</summary>
    public static BattleInjection? current => CurrentBattle.hasInjection ? CurrentBattle.injection as BattleInjection : null;

    private (bool IsSought, IHeroSkinEventHandler? Found) skins;

    public IGameServicesProvider? ServicesProvider { get; private set; }
    public Team? activeTeam { get; private set; }

    /// <summary>Whether avatars may be shown as video clips. Some devices can't play a clip inside the battle's picture.</summary>
    public virtual bool isVideoAvatarSupported => true;
    public bool x2ExpModeEnabled { get; protected set; }

    public abstract bool canBeRatedAfterBattle { get; }
    public abstract string rateMeParameters { get; }
    public virtual bool isReviveEnabled => false;
    public virtual bool canSurrender => true;
    public virtual bool turnTimeoutLimitMode => false;
    public virtual int playerTeamNo => 1;
    public virtual bool isShared => false;
    public abstract bool showRewardsForBattle { get; }
    public virtual bool allowInventoryUse => true;
    public abstract bool isSaveAvailable { get; }
    public virtual bool isWarmode => false;

    /// <summary>The landmark far behind the field: what the campaign's map shows at the place of the battle.</summary>
    public virtual string? landmark => null;

    public virtual bool showTeam1TokenAnimation => true;
    public virtual bool hasTipToPassLevel => false;
    public virtual bool canDoubleExperience => false;

    /// <summary>Whether the main tutorial is completed. Until then a beaten team is revived; without a tutorial, it has lost.</summary>
    public bool mainTutorialCompleted => ServicesProvider?.Get<ITutorialStorage>()?.mainTutorialCompleted ?? true;

    /// <summary>Counts the heroes' deeds for their skins. It is looked up only once, since every cast reports to it.</summary>
    private IHeroSkinEventHandler? Skins => (skins = skins.IsSought ? skins : (true, ServicesProvider?.Get<IHeroSkinEventHandler>())).Found;

    protected virtual string? userCityName => null;
    protected virtual string? enemyCityName => null;

    /// <summary>The text that tells the player before the battle what it is about; empty where he knows it already.</summary>
    protected virtual string stake => "";
    protected bool userTeamActive => activeTeam is { isPlayers: true };

    /// <summary>Replaces the current connection without notifying it: a simulation does so for a while.</summary>
    public static void ForceSetCurrent(BattleInjection? cur) => CurrentBattle.SetInjection(cur);

    public void Initialize(IGameServicesProvider servicesProvider)
    {
        ServicesProvider = servicesProvider;
        ForceSetCurrent(this);
        DoInitialization(servicesProvider);
    }

    public void SetActiveTeam(Team? team)
    {
        activeTeam = team;
        ProcessTeamChanged();
    }

    public void LeaveBattle()
    {
        // Leaving may start the next battle, which then has an injection of its own.
        ForceSetCurrent(null);
        DoLeaveBattle();
    }

    public int GetSpellBookSpellLevel(string id) => ServicesProvider?.Get<IBattleSpellBook>()?.GetSpellLevel(id) ?? 0;

    public virtual int? GetSpellUpgradeValue(string spellId, int level) =>
        ServicesProvider?.Get<IBattleSpellBook>()?.GetSpellUpgradeValue(spellId, level);

    public virtual AiNode? GetAiNode() => null;

    /// <summary>Starts the battle's own sequence, once all is loaded.</summary>
    public abstract void StartGame();

    /// <summary>The battle has begun.</summary>
    public virtual void Activate() { }

    public virtual void OnLevelStarted() { }

    public virtual void GameStartSequenceFinished() { }

    public abstract void RegisterBattleUnit(Unit unit);
    public abstract void ShowHeroInfo(Unit hero, Alignment alignment);
    public abstract void HideHeroInfo();
    public abstract void ShowPauseView();
    public abstract void HidePauseView();

    public abstract IBattleParticipant? GetParticipantBy(string heroId);

    public virtual int GetExperience(string heroId) => 0;

    public virtual bool IsHeroMaxLevel(string heroId) => false;

    /// <returns>The key of the text that says what would raise the hero's highest level; empty when nothing would.</returns>
    public virtual string GetRaisingMonumentId(string heroId) => "";

    public virtual int GetParticipantHealth(string heroId) => -1;

    public virtual int GetHpForMatch(Unit unit, int hp) => hp;

    public virtual int GetMightForMatch(Unit unit, int might) => might;

    public virtual int GetRegenerationForMatch(Unit unit, int regeneration) => regeneration;

    public virtual int GetLuckForMatch(Unit unit, int luck) => luck;

    public virtual int GetEnergyForMatch(Unit unit, int energy) => energy;

    public virtual int GetInputDamageBonus(Unit unit, int inputDamageBonus) => inputDamageBonus;

    public virtual bool IsHeroBot(bool isBot, Team team) => isBot;

    public virtual bool IsSpellBookAvailable() => true;

    /// <summary>
    /// Runs when the limit of rounds is reached, while the battle stands still. Kinds of battle with such a limit override it.
    /// </summary>
    public virtual IEnumerator ProcessLostBattleResultByRoundsLimit()
    {
        yield return null;
    }

    public virtual IEnumerator ShowStartNotification(NotificationHelper notification)
    {
        if (SceneManager.Match is { } match)
            yield return notification.versus.Show(match, userCityName, enemyCityName, stake);
    }

    public abstract void UnitSpellAppliedWith(int fire, int air, int earth, int water);

    public virtual void SpellBookSpellAppliedWith(
        string spellId,
        SpellSrc.SpellType spellType,
        int spellLevel,
        int fire,
        int air,
        int earth,
        int water
    ) { }

    public abstract void ElementCollected(TokenTypeEnum token, int amount);

    /// <summary>Called when a unit is killed. It gets the units instead of hero ids, since the same hero may fight on both sides.</summary>
    /// <param name="killer">The unit that killed the victim; null when poison or the like did.</param>
    public virtual void HeroKilled(Unit? killer, Unit victim) { }

    public virtual void HeroRevived(Unit revivedHero) { }

    public abstract void DamageCaused(int amount);
    public abstract void AlliesXPRestored(int amount);

    public abstract void ProcessWinBattleResult(Context context);

    /// <param name="resultAppliedCallback">
    /// The callback that ends the battle. It must always be called; with false the battle ends as if it were lost.
    /// </param>
    public abstract void ProcessSuccessBattleResult(Action<bool> resultAppliedCallback);

    /// <param name="resultAppliedCallback">Has to be called.</param>
    public abstract void ProcessLostBattleResult(Action resultAppliedCallback);

    /// <param name="roundNumber">The number of the round, counted from 1 as players do.</param>
    public virtual void OnStartNewRound(int roundNumber) { }

    public virtual IRewardInfo? GetBattleRewardInfo() => null;

    /// <returns>A sentence on what of the reward found no room in the player's stores; empty when all of it has come in.</returns>
    public virtual string TellLackOfRoom() => "";

    /// <summary>Whether a thing that the battle has brought is a chest which the player may open at once.</summary>
    public virtual bool CanOpenChest(string rewardId) => false;

    /// <param name="closed">Has to be called, once the player has seen what was in it.</param>
    public virtual void OpenChest(string rewardId, Action closed) => closed();

    /// <summary>The speeches that heroes hold at set moments of the battle; null where none are written.</summary>
    public virtual string? GetScenarioSpeechConfig() => null;

    /// <summary>Whether the player has heard the battle's speeches before: "1" if so.</summary>
    public virtual string? GetScenarioSpeechConfigStatus() => null;

    public virtual void SetScenarioSpeechConfigStatus(string status) { }

    public virtual int GetRandomSpeechChainsCount() => 0;

    public virtual int GetRandomSpeechChainLength() => 0;

    /// <summary>The player gives up.</summary>
    public virtual void InterruptBattle() => SceneManager.LeaveBattle();

    public virtual bool IsVictory(Team winner) => winner.isPlayers;

    public abstract BattleType GetBattleType();

    public virtual void ShowLevelVictoryTip() { }

    public virtual void DoubleExperience(Action<bool>? finishedCallback) => finishedCallback?.Invoke(false);

    void IBattleInjection.UnitDead(Unit victim, Unit killer) => Skins?.OnEvent(new UnitDeadEvent(victim, killer));

    void IBattleInjection.MultiDamage(Unit caster, IReadOnlyList<Unit> damaged) => Skins?.OnEvent(new MultiDamageEvent(caster, damaged));

    void IBattleInjection.SpellBookSpellApplied(Spell spell, int fire, int air, int earth, int water)
    {
        if (GetSpellBookSpellLevel(spell.id) is > 0 and int level)
            SpellBookSpellAppliedWith(spell.id, spell.spell_type, level, fire, air, earth, water);
    }

    protected abstract void DoInitialization(IGameServicesProvider services);
    protected abstract void DoLeaveBattle();

    protected virtual void ProcessTeamChanged() { }
}

public enum BattleType
{
    PvpAttack = 0,
    PvpDefence = 1,
    OneVsOne = 2,
    Draft = 3,
    Survival = 4,
    Tower = 5,
    Gladiator = 6,
    Normal = 7,
    Colliseum = 8,
    Multiplayer = 9,
}

/// <summary>The side of the screen on which a card is shown.</summary>
public enum Alignment
{
    Left = 0,
    Center = 1,
    Right = 2,
    Top = 3,
    Bottom = 4,
}

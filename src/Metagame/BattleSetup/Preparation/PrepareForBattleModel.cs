using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Metagame.BattleSetup.Preparation;

/// <summary>Keeps the team that the player puts together, and starts the battle with it.</summary>
public interface IPrepareForBattleModel : IReleasable
{
    event Action<IHero, int> OnHeroHealthChanged;

    /// <summary>Raised with the seconds until the hero is well.</summary>
    event Action<IHero, int> OnHeroHealthRestoreTimeChanged;
    event Action<string, IHeroResource> OnHeroAvatarChanged;
    event Action<IHero> OnHeroLevelChanged;
    event Action OnBattleConfirmed;

    IEnumerable<IHero> GetDefenders();
    IEnumerable<IHero> GetUserHeroes();
    IReadOnlyList<string> GetAttackTeam();
    bool TryAddHeroToAttackTeam(string heroId);
    bool RemoveHeroFromAttackTeam(string heroId);
    IHero? GetHeroBy(string heroId);
    IHero? GetHeroActiveSkin(string heroId);
    IHeroResource? GetHeroMiniAvatar(string heroId);
    void StartBattle();
    void LoadBattle();
    IHeroesHealthProvider GetHeroesHealthProvider();
    IEnumerable<IHero> GetAttackTeamDamagedHeroes();
    bool GetHeroLocked(string heroId);

    /// <summary>Whether this battle would teach the hero nothing, because he is as high as his monument allows.</summary>
    bool IsAtLimit(string heroId);
    bool mercenariesUnlocked { get; }
}

/// <summary>What all battles of the player's own heroes share. A mode says who defends, where, and what the battle has to know.</summary>
public abstract class PrepareForBattleModel<TInjection> : ListeningObject, IPrepareForBattleModel
    where TInjection : MetagameInjection
{
    private readonly IAttackTeam attackTeam;
    private readonly IBattleLoader battleLoader;
    private readonly TInjection battleInjection;
    private readonly IHeroesHealthProvider heroesHealthProvider;
    private readonly ITutorialStorage tutorialStorage;

    protected PrepareForBattleModel(
        IHeroesRepository heroesRepository,
        IBattleLoader battleLoader,
        TInjection battleInjection,
        IHeroesHealthProvider heroesHealthProvider,
        ITutorialStorage tutorialStorage,
        int maxAttackTeamSize
    )
    {
        (this.heroesRepository, this.battleLoader, this.battleInjection) = (heroesRepository, battleLoader, battleInjection);
        (this.heroesHealthProvider, this.tutorialStorage) = (heroesHealthProvider, tutorialStorage);
        attackTeam = new UserTeam(maxAttackTeamSize);
        Listen(
            () => heroesHealthProvider.OnHeroHealthChanged += HealthChanged,
            () => heroesHealthProvider.OnHeroHealthChanged -= HealthChanged
        );
        Listen(
            () => heroesHealthProvider.OnHeroHealthRestoreTimeChanged += RestoreTimeChanged,
            () => heroesHealthProvider.OnHeroHealthRestoreTimeChanged -= RestoreTimeChanged
        );
        Listen(() => heroesRepository.OnHeroSkinChanged += SkinChanged, () => heroesRepository.OnHeroSkinChanged -= SkinChanged);
        Listen(() => heroesRepository.OnHeroLevelChanged += LevelChanged, () => heroesRepository.OnHeroLevelChanged -= LevelChanged);
    }

    public event Action<IHero, int>? OnHeroHealthChanged;
    public event Action<IHero, int>? OnHeroHealthRestoreTimeChanged;
    public event Action<string, IHeroResource>? OnHeroAvatarChanged;
    public event Action<IHero>? OnHeroLevelChanged;
    public event Action? OnBattleConfirmed;

    public virtual bool mercenariesUnlocked => false;

    public virtual bool IsAtLimit(string heroId) => false;

    protected IHeroesRepository heroesRepository { get; }
    protected virtual bool canAddDeadHeroesToTeam => false;
    protected bool attackTeamFull => attackTeam.selectedHeroes.Count >= attackTeam.maxTeamSize;

    public abstract IEnumerable<IHero> GetDefenders();

    public virtual IEnumerable<IHero> GetUserHeroes() =>
        [.. heroesRepository.unlockedUserHeroes.Where(hero => hero.skinOfHero.Length == 0)];

    public virtual IHero? GetHeroActiveSkin(string heroId) => heroesRepository.GetActiveSkin(heroId);

    public virtual IHeroResource? GetHeroMiniAvatar(string heroId) => heroesRepository.GetActiveSkin(heroId)?.miniAvatarResource;

    public virtual bool GetHeroLocked(string heroId) => false;

    public IReadOnlyList<string> GetAttackTeam() => attackTeam.selectedHeroes;

    public IHero? GetHeroBy(string heroId) => heroesRepository.GetHeroBy(heroId);

    public IHeroesHealthProvider GetHeroesHealthProvider() => heroesHealthProvider;

    /// <summary>Adds a hero to the team if he may fight. Fallen heroes may not, but for those whom a beginner can't heal yet.</summary>
    public bool TryAddHeroToAttackTeam(string heroId)
    {
        if (heroesHealthProvider.GetHeroHealth(heroId) == 0 && tutorialStorage.mainTutorialCompleted && !canAddDeadHeroesToTeam)
            return false;
        int place = attackTeam.TryAddHero(heroesRepository.GetHeroBy(heroId));
        if (place < 0)
            return false;
        SaveAttackTeamHero(heroId, place);
        return true;
    }

    public bool RemoveHeroFromAttackTeam(string heroId)
    {
        if (!attackTeam.RemoveHero(heroId))
            return false;
        DeleteAttackTeamHero(heroId);
        return true;
    }

    /// <summary>
    /// The wounded of the team, without the fallen: a fallen hero who may join all the same starts in full health, free of charge.
    /// </summary>
    public IEnumerable<IHero> GetAttackTeamDamagedHeroes() =>
        attackTeam
            .selectedHeroes.Where(id =>
                heroesHealthProvider.GetHeroHealth(id) is > 0 and var health && health != heroesHealthProvider.GetHeroMaxHealth(id)
            )
            .Select(GetHeroActiveSkin)
            .OfType<IHero>();

    public void StartBattle()
    {
        string[] heroes = [.. attackTeam.selectedHeroes];
        bool othersCouldCome =
            heroes.Length < attackTeam.maxTeamSize
            && heroesRepository.unlockedUserHeroes.Count(hero => hero.skinOfHero.Length == 0 && IsAvailableForBattle(hero.id))
                > heroes.Length;
        heroes = ApplySelectedSkins(heroes);
        string[] enemies = [.. GetDefenders().Select(hero => hero.id)];
        battleInjection.SetTeams(heroes, enemies);
        // The player may cancel the confirmation and attack somebody else, so this runs for each press. Removing the listener first keeps
        // it from being called twice.
        battleLoader.OnBattleConfirmed -= BattleConfirmed;
        battleLoader.OnBattleConfirmed += BattleConfirmed;
        battleLoader.TryConfirmBattle(
            new BattleConfig
            {
                mapName = GetBattleMap(),
                playerHeroesIds = heroes,
                enemyHeroesIds = enemies,
                battleInjection = battleInjection,
            },
            othersCouldCome
        );
    }

    public void LoadBattle()
    {
        SetupInjection(battleInjection);
        battleLoader.LoadBattle();
    }

    /// <summary>Puts those who may come into an empty team, so that nobody chooses the same heroes again for each run.</summary>
    /// <param name="lastTeam">The mode's own last team; before its first run, <paramref name="usualTeam"/> takes its place.</param>
    protected void OfferTeam(IReadOnlyList<string> lastTeam, IReadOnlyList<string> usualTeam)
    {
        if (attackTeam.selectedHeroes.Count > 0)
            return;
        string[] own = [.. GetUserHeroes().Select(static hero => hero.id)];
        foreach (string heroId in (lastTeam.Count > 0 ? lastTeam : usualTeam).Where(own.Contains))
            TryAddHeroToAttackTeam(heroId);
    }

    /// <param name="heroIndex">The hero's place in the team, from 0.</param>
    protected abstract void SaveAttackTeamHero(string heroId, int heroIndex);
    protected abstract void DeleteAttackTeamHero(string heroId);

    protected virtual string[] ApplySelectedSkins(string[] heroIds) => heroIds;

    protected abstract bool IsAvailableForBattle(string heroId);
    protected abstract string GetBattleMap();

    /// <summary>Gives the battle what this mode has to tell it, just before it is loaded.</summary>
    protected abstract void SetupInjection(TInjection injection);

    private void HealthChanged(string heroId, int health)
    {
        if (GetHeroBy(heroId) is { } hero)
            OnHeroHealthChanged?.Invoke(hero, health);
    }

    private void RestoreTimeChanged(string heroId, int seconds)
    {
        if (GetHeroBy(heroId) is { } hero)
            OnHeroHealthRestoreTimeChanged?.Invoke(hero, seconds);
    }

    private void SkinChanged(IHero hero, IHero skin) => OnHeroAvatarChanged?.Invoke(hero.id, skin.miniAvatarResource);

    private void LevelChanged(IHero hero) => OnHeroLevelChanged?.Invoke(hero);

    private void BattleConfirmed()
    {
        battleLoader.OnBattleConfirmed -= BattleConfirmed;
        OnBattleConfirmed?.Invoke();
    }
}

using Viruzurive.Player.Heroes;
using Viruzurive.Player.Statistics;

namespace Viruzurive.Metagame.BattleSetup;

/// <summary>The heroes of a battle: who they are, which of the player's have fallen, and what each has learned.</summary>
public interface IBattleParticipants
{
    void SetUsers(IEnumerable<IHero> userHeroes);
    void SetEnemies(IEnumerable<IHero> enemyHeroes);

    /// <summary>Reports a kill when both ids are unique to one side.</summary>
    void HeroKilled(string killerId, string victimId);

    /// <summary>The same hero may fight on both sides.</summary>
    void HeroKilled(string killerId, bool isKillerUsers, string victimId, bool isVictimUsers);
    void HeroRevived(string revivedHeroId, int revivedHeroHp);
    IHero? GetHeroBy(string id);
    int GetEarnedExperience(string heroId);
    bool IsHeroReachMaxLevel(string heroId);
    bool earnedAnyExperience { get; }
    void MultiplyEarnedExperience(int multiplier);
}

/// <summary>
/// Shares the experience for a kill at once, and heroes keep it however the battle ends: half goes to the one who struck, a quarter to
/// those who stand, the rest to all who came. Each kind of battle says how much a kill is worth.
/// </summary>
public abstract class MetagameBattleParticipants(
    IBattleStatistics? statistics,
    IEnumerable<IHero> userHeroes,
    IEnumerable<IHero> enemyHeroes,
    IHeroesMaxLevelsProvider maxLevelsProvider
) : ObjectUnderProfiler, IBattleParticipants
{
    private readonly List<string> killedUserHeroes = [];
    private readonly Dictionary<string, int> heroesEarnedExperience = [];

    protected IHero[] userHeroes { get; private set; } = [.. userHeroes];
    protected IHero[] enemyHeroes { get; private set; } = [.. enemyHeroes];

    public bool earnedAnyExperience => heroesEarnedExperience.Count > 0;

    /// <summary>
    /// The player's heroes who have fallen. With <see cref="earnings"/>, this is all that a saved battle has to know to go on.
    /// </summary>
    public IReadOnlyList<string> fallen => killedUserHeroes;
    public IReadOnlyDictionary<string, int> earnings => heroesEarnedExperience;

    protected abstract bool heroesCanGetExperience { get; }
    protected virtual bool doubleExperienceMode => false;

    public void SetUsers(IEnumerable<IHero> userHeroes) => this.userHeroes = [.. userHeroes];

    public void SetEnemies(IEnumerable<IHero> enemyHeroes) => this.enemyHeroes = [.. enemyHeroes];

    /// <summary>Takes up a battle where it was left.</summary>
    public void Restore(IEnumerable<string> fallen, IReadOnlyDictionary<string, int> earnings)
    {
        killedUserHeroes.Clear();
        killedUserHeroes.AddRange(fallen);
        heroesEarnedExperience.Clear();
        foreach ((string hero, int experience) in earnings)
            heroesEarnedExperience[hero] = experience;
    }

    public void HeroKilled(string killerId, string victimId) =>
        HeroKilled(killerId, Find(userHeroes, killerId) is not null, victimId, Find(userHeroes, victimId) is not null);

    public void HeroKilled(string killerId, bool isKillerUsers, string victimId, bool isVictimUsers)
    {
        if (isKillerUsers && !isVictimUsers && statistics is not null)
            statistics.killedHeroesTotal++;
        if (isVictimUsers)
        {
            killedUserHeroes.Add(victimId);
            UserHeroKilled(victimId);
        }
        else if (heroesCanGetExperience && Find(enemyHeroes, victimId) is { } victim)
            ShareExperience(killerId, isKillerUsers ? Find(userHeroes, killerId) : null, victim);
    }

    public void HeroRevived(string revivedHeroId, int revivedHeroHp)
    {
        int index = Array.FindIndex(userHeroes, hero => hero.id == revivedHeroId);
        if (index < 0)
            return;
        killedUserHeroes.Remove(revivedHeroId);
        UserHeroRevived(revivedHeroId, revivedHeroHp, index);
    }

    public IHero? GetHeroBy(string id) => Find(userHeroes, id) ?? Find(enemyHeroes, id);

    public int GetEarnedExperience(string heroId) => heroesEarnedExperience.GetValueOrDefault(heroId);

    public bool IsHeroReachMaxLevel(string heroId) =>
        heroesCanGetExperience
        && !IsHeroMercenary(heroId)
        && Find(userHeroes, heroId) is { } hero
        && hero.achievedLevel >= maxLevelsProvider.GetHeroMaxLevel(heroId);

    public void MultiplyEarnedExperience(int multiplier)
    {
        foreach (IHero hero in userHeroes)
            if (heroesEarnedExperience.TryGetValue(hero.id, out int earned))
                AddExperience(hero, multiplier * earned - earned, "Multiplied Experience");
    }

    protected virtual void UserHeroKilled(string victimId) { }

    /// <param name="revivedHeroIndex">The hero's place in the team, from 0.</param>
    protected virtual void UserHeroRevived(string revivedHeroId, int revivedHeroHp, int revivedHeroIndex) { }

    protected virtual int GetPriceForKill(IHero hero) => 0;

    /// <summary>Whether the hero is a mercenary. Mercenaries gain no experience, and nobody else gets their share.</summary>
    protected virtual bool IsHeroMercenary(string heroId) => false;

    private static IHero? Find(IHero[] heroes, string id) => Array.Find(heroes, hero => hero.id == id);

    /// <param name="killer">The hero who gets the killer's share; null when it was nobody of the player's.</param>
    private void ShareExperience(string killerId, IHero? killer, IHero victim)
    {
        int total = GetPriceForKill(victim) * (doubleExperienceMode ? 2 : 1);
        Log.Info("***************** HERO LEVEL UP *********************");
        Log.Info($"    Killer: {killerId}");
        Log.Info($"    Victim: {victim.id}");
        Log.Info($"    Total experience value: {total}");
        if (killer is not null)
        {
            AddExperience(killer, total / 2, "Killer");
            total -= total / 2;
        }
        int forLiving = total / 2,
            forAll = total - forLiving;
        int living = userHeroes.Count(hero => !killedUserHeroes.Contains(hero.id)),
            all = userHeroes.Length;
        foreach (IHero hero in userHeroes)
        {
            if (!killedUserHeroes.Contains(hero.id))
                Hand(hero, ref forLiving, ref living, "Alive hero");
            Hand(hero, ref forAll, ref all, "Hero which starts battle");
        }
        Log.Info("*****************************************************");
    }

    /// <summary>Gives a hero an equal part of the experience that is left: the last ones get the remainders, and nothing is lost.</summary>
    private void Hand(IHero hero, ref int left, ref int heroesLeft, string prefix)
    {
        int part = left / heroesLeft--;
        left -= part;
        AddExperience(hero, part, prefix);
    }

    private void AddExperience(IHero hero, int experience, string prefix)
    {
        if (IsHeroMercenary(hero.id))
        {
            Log.Info($"    {prefix} {hero.id} do not received {experience} because it is a mercenary.");
            return;
        }
        int cap = maxLevelsProvider.GetHeroMaxLevel(hero.id),
            gain = 0;
        if (hero.achievedLevel < cap)
        {
            int before = hero.experience,
                after = before + experience;
            // Set only once, since a first value above what the hero's monument allows would be seen.
            hero.experience = Math.Min(after, hero.GetPointsForLevel(cap));
            gain = hero.experience - before;
        }
        if (gain > 0)
        {
            heroesEarnedExperience[hero.id] = GetEarnedExperience(hero.id) + gain;
            Log.Info($"    {prefix} {hero.id} receive: {gain} and now has {hero.experience}");
        }
        if (experience > gain)
            Log.Info($"    {prefix} {hero.id} do not received {experience - gain} because of low statue level.");
    }
}

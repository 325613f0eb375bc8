using Viruzurive.Player.Heroes;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Mercenaries;

/// <summary>The enemies who can be hired as mercenaries, because the player has taken a province from them.</summary>
public interface IUnlockedMercenariesRepository
{
    int unlockedHeroesTotal { get; }
    IReadOnlyList<string> unlockedHeroes { get; }
    bool unlockedHeroesMinLimitAchieved { get; }
}

/// <summary>
/// Lists one mercenary of each figure, the most experienced. Titans are left out, and so are figures that the player's own heroes have.
/// </summary>
public sealed class UnlockedMercenariesRepository : ObjectUnderProfiler, IUnlockedMercenariesRepository
{
    private const int MinLimit = 3;

    private readonly IHeroesRepository heroesRepository;
    private readonly IWarmodeStorage storage;
    private readonly List<string> unlockedMercenaries = [];

    public UnlockedMercenariesRepository(
        IProvincesProvider provinces,
        IProvincesConfig config,
        IHeroesRepository heroesRepository,
        IWarmodeStorage storage
    )
    {
        (this.heroesRepository, this.storage) = (heroesRepository, storage);
        for (int i = 0; i < config.provincesTotal; i++)
            if (provinces.GetProvinceBy(i) is { } province && storage.GetProvinceWasConquestByUser(province.id))
                foreach (string defender in config.GetProvinceDefendersAt(i))
                    Add(defender);
        Log.Info($"UnlockedMercenariesRepository ~ {string.Join("; ", unlockedMercenaries)}");
    }

    public int unlockedHeroesTotal => unlockedMercenaries.Count;
    public IReadOnlyList<string> unlockedHeroes => unlockedMercenaries;
    public bool unlockedHeroesMinLimitAchieved => unlockedMercenaries.Count >= MinLimit;

    private void Add(string heroId)
    {
        if (unlockedMercenaries.Contains(heroId) || heroesRepository.GetHeroBy(heroId) is not { isTitan: false } hero)
            return;
        if (heroesRepository.userHeroes.Any(own => own.character == hero.character))
            return;
        int place = unlockedMercenaries.FindIndex(id => heroesRepository.GetHeroBy(id)!.character == hero.character);
        if (place < 0)
            unlockedMercenaries.Add(hero.id);
        else if (hero.currentLevel >= heroesRepository.GetHeroBy(unlockedMercenaries[place])!.currentLevel)
        {
            TakeOver(unlockedMercenaries[place], hero.id);
            unlockedMercenaries[place] = hero.id;
        }
    }

    /// <summary>Puts the stronger mercenary wherever the weaker one was chosen: in the selection, the offer and the team.</summary>
    private void TakeOver(string weaker, string stronger)
    {
        if (storage.selectedMercenaryId == weaker)
            storage.selectedMercenaryId = stronger;
        string[] set = storage.mercenariesSelectionSet.Split(';');
        if (set.Contains(weaker))
            storage.mercenariesSelectionSet = string.Join(';', set.Select(id => id == weaker ? stronger : id));
        int slot = storage.GetAttackTeamHeroes().ToList().IndexOf(weaker);
        if (slot < 0)
            return;
        storage.RemoveAttackTeamHero(weaker);
        storage.SetAttackTeamHero(stronger, slot);
    }
}

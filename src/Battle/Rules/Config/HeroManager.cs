using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Rules.Config;

public sealed class HeroManager : ObjectUnderProfiler
{
    public readonly List<HeroPropertiesSrc> heroes;
    public readonly IReadOnlyList<TitanDataHolder.Placement> titanDataHolder;

    private readonly Dictionary<string, HeroPropertiesSrc> byId = [];

    public HeroManager(IEnumerable<HeroPropertiesSrc> heroes, IReadOnlyList<TitanDataHolder.Placement> titanDataHolder)
    {
        this.heroes = [.. heroes];
        this.titanDataHolder = titanDataHolder;
        foreach (HeroPropertiesSrc hero in this.heroes)
            byId.TryAdd(hero.id, hero);
    }

    /// <param name="id">
    /// The hero's id in upper or lower case, with or without the suffix that marks opponents from other players' teams.
    /// </param>
    public HeroPropertiesSrc? GetById(string id)
    {
        int suffix = id.IndexOf(':');
        return byId.GetValueOrDefault((suffix < 0 ? id : id[..suffix]).ToUpperInvariant());
    }

    /// <returns>The key of the hero's short name. A coat has none of its own: whoever wears it keeps his.</returns>
    public string GetShortNameId(HeroProperties hero) =>
        GetById(hero.id) is { skinOfHero.Length: > 0 } coat && GetById(coat.skinOfHero) is { } wearer
            ? wearer.locShortNameId
            : hero.locShortNameId;

    public TitanDataHolder.Placement? GetTitanData(TitanPlacement placement)
    {
        foreach (TitanDataHolder.Placement data in titanDataHolder)
            if (data.placement == placement)
                return data;
        return null;
    }

    public void AddNewHero(HeroPropertiesSrc? hero)
    {
        if (hero is null)
            return;
        heroes.Add(hero);
        byId.TryAdd(hero.id, hero);
    }

    public void DeleteHero(HeroPropertiesSrc? hero)
    {
        if (hero is null || !heroes.Remove(hero))
            return;
        byId.Remove(hero.id);
        if (heroes.Find(other => other.id == hero.id) is { } next)
            byId.Add(next.id, next);
    }
}

/*
 * Describes races, which add nothing to the common trait but the kind in their text keys, and
 * keeps them by id.
 */
namespace Viruzurive.Player.Heroes.Definitions;

public interface IHeroRace : IHeroTrait;

public sealed class HeroRace(string id) : HeroTrait(id, "RACE"), IHeroRace
{
    public sealed class Builder : BuilderBase<Builder, HeroRace>
    {
        protected override HeroRace Create() => new(id);
    }
}

public interface IHeroRacesRepository
{
    IHeroRace? GetRaceBy(string raceId);
}

public sealed class HeroRacesRepository : ObjectUnderProfiler, IHeroRacesRepository
{
    private readonly Dictionary<string, IHeroRace> races = new(StringComparer.Ordinal);

    /// <summary>
    /// Throws if the id is already there. GetRaceBy, in contrast, gives null for an unknown one.
    /// </summary>
    public void AddRace(string raceId, IHeroRace race) => races.Add(raceId, race);

    public IHeroRace? GetRaceBy(string raceId) => races.GetValueOrDefault(raceId);
}

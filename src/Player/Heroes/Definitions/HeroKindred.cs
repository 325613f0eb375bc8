using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Player.Heroes.Definitions;

public interface IHeroKindred : IHeroTrait
{
    /// <summary>How strong the kindred's ability is at the given level of a hero.</summary>
    int GetLevelParam(int heroLevel);
}

public sealed class HeroKindred(string id, KindredLevelsManager levels) : HeroTrait(id, "KINDRED"), IHeroKindred
{
    private readonly Kindred.Name name = Kindred.Get(id);

    public int GetLevelParam(int heroLevel) => levels.GetModifierByLevel(heroLevel, name);

    /// <returns>The key of what all of them together are called. The kindred's own name is for a single hero.</returns>
    public static string PeopleId(string id) => $"default/ID_{id.ToUpperInvariant()}_KINDRED_PEOPLE";

    /// <returns>The key of what the kindred's ability does, in two or three words.</returns>
    public static string GiftId(string id) => $"default/ID_{id.ToUpperInvariant()}_KINDRED_GIFT";

    public sealed class Builder : BuilderBase<Builder, HeroKindred>
    {
        private KindredLevelsManager levels = new();

        public Builder WithLevels(KindredLevelsManager levels)
        {
            this.levels = levels;
            return this;
        }

        protected override HeroKindred Create() => new(id, levels);
    }
}

public interface IHeroKindredsRepository
{
    IHeroKindred? GetKindredBy(string kindredId);
}

public sealed class HeroKindredsRepository : ObjectUnderProfiler, IHeroKindredsRepository
{
    private readonly Dictionary<string, IHeroKindred> kindreds = new(StringComparer.Ordinal);

    public void AddKindred(string kindredId, IHeroKindred kindred) => kindreds.Add(kindredId, kindred);

    public IHeroKindred? GetKindredBy(string kindredId) => kindreds.GetValueOrDefault(kindredId);
}

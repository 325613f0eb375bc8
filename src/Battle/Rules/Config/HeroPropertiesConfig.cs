namespace Viruzurive.Battle.Rules.Config;

public sealed record HeroPropertiesConfig
{
    public required IReadOnlyList<HeroPropertiesSrc> heroes { get; init; }

    public HeroPropertiesConfig Validate() => new() { heroes = [.. heroes.Select(hero => hero.Validate())] };
}

/*
 * Turns the tip stored with a province into what WarmodeTipView shows. BuildFrom looks up the
 * portraits of the recommended heroes and wraps them with the tip, whose texts and flags are
 * passed through.
 */
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Pictures;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Tips;

public interface IWarmodeTipInfo
{
    string provinceNameLocalizationId { get; }

    /// <summary>The recommended heroes; none when any team can win there.</summary>
    IReadOnlyList<IHeroResource>? heroes { get; }

    /// <summary>The key of the text about tactics; may be empty.</summary>
    string tacticsLocalizationId { get; }
    bool improveVitality { get; }
    bool improveMight { get; }
    bool improveRegeneration { get; }
    bool improveIntelligence { get; }
    bool improveLuck { get; }
    bool improveDexterity { get; }
    bool improveArmor { get; }
    bool improveKindred { get; }
}

public interface IWarmodeTipInfoBuilder
{
    /// <param name="province">A province for which there is a tip.</param>
    IWarmodeTipInfo BuildFrom(IProvince province);
}

public sealed class WarmodeTipInfoBuilder(IHeroesRepository heroesRepository) : ObjectUnderProfiler, IWarmodeTipInfoBuilder
{
    /// <summary>
    /// The province must have a tip: its team is read at once, so a null tip throws here and not
    /// later in the window.
    /// </summary>
    public IWarmodeTipInfo BuildFrom(IProvince province) =>
        new WarmodeTipInfo(province.name, province.tip!, FindHeroes(province.tip!.possibleTeam));

    /// <summary>
    /// Takes hero ids separated by semicolons. Splitting an empty text would still give one empty
    /// id, so that case returns null first. Ids for which the repository gives null are dropped by
    /// OfType: of three ids with one unknown, two portraits remain. If none is known the array is
    /// empty, which the view treats like null.
    /// </summary>
    private IHeroResource[]? FindHeroes(string possibleTeam) =>
        possibleTeam.Length == 0
            ? null
            : [.. possibleTeam.Split(';').Select(heroesRepository.GetHeroBy).OfType<IHero>().Select(hero => hero.miniAvatarResource)];

    private sealed record WarmodeTipInfo(string provinceNameLocalizationId, IWarmodeTipContent tip, IReadOnlyList<IHeroResource>? heroes)
        : IWarmodeTipInfo
    {
        public string tacticsLocalizationId => tip.tacticsLocalizationId;
        public bool improveVitality => tip.improveVitality;
        public bool improveMight => tip.improveMight;
        public bool improveRegeneration => tip.improveRegeneration;
        public bool improveIntelligence => tip.improveIntelligence;
        public bool improveLuck => tip.improveLuck;
        public bool improveDexterity => tip.improveDexterity;
        public bool improveArmor => tip.improveArmor;
        public bool improveKindred => tip.improveKindred;
    }
}

using System.Text.Json.Serialization;
using Viruzurive.Common.Content;
using Viruzurive.Common.Figures;

namespace Viruzurive.Battle.Rules.Config;

public sealed record HeroPropertiesConfig : IJsonOnDeserialized
{
    /// <summary>All heroes. Once the file is read, the veterans and the coats are among them.</summary>
    public required IReadOnlyList<HeroPropertiesSrc> heroes { get; set; }
    public IReadOnlyList<Veteran> veterans { get; init; } = [];
    public IReadOnlyList<Coat> coats { get; init; } = [];

    public HeroPropertiesConfig Validate() => new() { heroes = [.. heroes.Select(hero => hero.Validate())] };

    // A veteran or coat that refers to an unknown hero is left out here: the content check reports it, together with the other faults.
    public void OnDeserialized()
    {
        Dictionary<string, HeroPropertiesSrc> recruits = heroes.DistinctBy(hero => hero.id).ToDictionary(hero => hero.id);
        heroes =
        [
            .. heroes,
            .. veterans.Where(veteran => recruits.ContainsKey(veteran.like)).Select(veteran => veteran.Over(recruits[veteran.like])),
            .. coats.Where(coat => recruits.ContainsKey(coat.of)).Select(coat => coat.Over(recruits[coat.of])),
        ];
    }

    /// <summary>
    /// A more experienced version of one of the computer's fighters. Whatever the record leaves out is taken from the hero that it refers
    /// to.
    /// </summary>
    /// <param name="character">
    /// The recipe of the veteran's own figure, for a character that the player will remember. Such a veteran has a name of its own too.
    /// </param>
    public sealed record Veteran(
        [OwnId<Kind.Hero>] string id,
        [IdOf<Kind.Hero>] string like,
        int initialLevel,
        int vitality,
        int might,
        int regeneration,
        int intelligence,
        int luck,
        int dexterity,
        int armor,
        int experience,
        string? aiScheme = null,
        string? character = null
    )
    {
        public HeroPropertiesSrc Over(HeroPropertiesSrc recruit) =>
            character is null
                ? Train(recruit)
                : Train(recruit) with
                {
                    character = character,
                    rank = 0,
                    locId = $"hero/ID_{id}_NAME",
                    locShortNameId = $"hero/ID_{id}_SHORT_NAME",
                    locDescId = $"hero/ID_{id}_DESCRIPTION",
                    locSloganId = $"hero/ID_{id}_SLOGAN",
                    avatarIcon = $"Atlas/HeroAvatars/{character}",
                    avatarMiniIcon = $"Atlas/HeroMiniAvatars/{character}_mini",
                };

        private HeroPropertiesSrc Train(HeroPropertiesSrc recruit) =>
            recruit with
            {
                id = id,
                rank = Seasoned.RankAt(initialLevel),
                initialLevel = initialLevel,
                vitality = vitality,
                might = might,
                regeneration = regeneration,
                intelligence = intelligence,
                luck = luck,
                dexterity = dexterity,
                armor = armor,
                experience = experience,
                aiScheme = aiScheme ?? recruit.aiScheme,
            };
    }

    /// <summary>A hero in other clothes: the figure and the name are its own, everything else is the hero's.</summary>
    /// <param name="character">The recipe of the figure.</param>
    public sealed record Coat([OwnId<Kind.Hero>] string id, [IdOf<Kind.Hero>] string of, string character)
    {
        public HeroPropertiesSrc Over(HeroPropertiesSrc hero) =>
            hero with
            {
                id = id,
                skinOfHero = of,
                character = character,
                initialLevel = 0,
                locId = $"hero/ID_{id}_NAME",
                locShortNameId = "",
                locSloganId = $"hero/ID_{id}_SLOGAN",
                avatarIcon = $"Atlas/HeroAvatars/{character}",
                avatarMiniIcon = $"Atlas/HeroMiniAvatars/{character}_mini",
            };
    }
}

/*
 * Turns the configured list of heroes into read-only lookups. The loader validates the list, drops
 * the system characters and hands the rest to HeroesConfig. That answers questions about a hero by
 * his index, or wraps his entry in a HeroConfig, found by index or id. Hero.Builder copies its
 * values from such an IHeroConfig.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Texts;

namespace Viruzurive.Player.Heroes;

/// <summary>The settings of all heroes: the player's, their skins, and those whom the computer leads.</summary>
public interface IHeroesConfig
{
    /// <summary>
    /// Valid indexes run from 0 to this number less one. They count the heroes left after the
    /// system characters are dropped: in a list of a hero, a system character and another hero, the
    /// second hero has index 1 and the total is 2.
    /// </summary>
    int heroesTotal { get; }

    /// <exception cref="ArgumentException">There is no such hero.</exception>
    IHeroConfig GetHeroConfigBy(string heroId);
    IHeroConfig GetHeroConfigAt(int index);
    bool IsHeroBot(int index);
    bool IsHeroSkin(int index);
    string GetSkinOfHero(int index);
    string GetAvatarResourceName(int index);
    string GetMiniAvatarResourceName(int index);
    string GetRaceId(int index);
    string GetClassId(int index);
    string GetKindredId(int index);
    Vector4 GetAvatarBackColor(int index);
}

public interface IHeroConfig
{
    string GetHeroId();
    string GetHeroMusicTheme();
    int GetInitialLevel();
    int GetPriceForKill();
    int GetLuck();
    int GetMight();
    int GetIntelligence();
    int GetRegeneration();
    int GetVitality();
    int GetDexterity();
    string GetHeroNameId();
    string GetHeroShortNameId();
    string GetHeroDescriptionId();
    string GetHeroSloganId();
    bool GetTitan();
    int GetSpeed();
    int GetArmor();
    int GetWaterPoints();
    int GetFirePoints();
    int GetAirPoints();
    int GetEarthPoints();
    string GetFirstCommandId();
    string GetSecondCommandId();
    string GetThirdCommandId();
    string GetStatueName();
    string GetCharacter();
    string GetSkinOfHero();
}

public sealed class HeroesConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<HeroPropertiesConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    // The list also has characters of the battle itself, such as who casts the spells of the book. Nobody meets them.
    protected override IConfig CreateConfig(HeroPropertiesConfig parameters) =>
        new HeroesConfig([.. parameters.Validate().heroes.Where(hero => !hero.systemCharacter)]);

    /// <summary>
    /// Reads the unfiltered list, so texts of system characters are listed too. Heroes may lack
    /// some texts, and their empty keys are left out because they name nothing.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(HeroPropertiesConfig parameters) =>
        parameters
            .heroes.SelectMany(hero => new[] { hero.locId, hero.locShortNameId, hero.locDescId, hero.locSloganId })
            .Where(key => key.Length > 0);

    /// <summary>
    /// The methods that take an index pass it straight to the array, so one outside the range
    /// throws an IndexOutOfRangeException.
    /// </summary>
    public sealed class HeroesConfig(HeroPropertiesSrc[] heroes) : BaseConfig(remoteConfigLoader: null), IHeroesConfig
    {
        public int heroesTotal => heroes.Length;

        /// <summary>
        /// Searches from the start and compares ids exactly, including their case, whereas
        /// HeroesRepository.GetHeroBy raises the id to upper case first. Every call makes a new
        /// wrapper, so two results for one hero aren't the same object.
        /// </summary>
        public IHeroConfig GetHeroConfigBy(string heroId) =>
            new HeroConfig(
                Array.Find(heroes, hero => hero.id == heroId)
                    ?? throw new ArgumentException($"There is no hero [{heroId}].", nameof(heroId))
            );

        public IHeroConfig GetHeroConfigAt(int index) => new HeroConfig(heroes[index]);

        /// <summary>
        /// A hero counts as led by the computer when he has an AI scheme; there is no separate flag
        /// to keep in step with it.
        /// </summary>
        public bool IsHeroBot(int index) => !string.IsNullOrEmpty(heroes[index].aiScheme);

        public bool IsHeroSkin(int index) => !string.IsNullOrEmpty(heroes[index].skinOfHero);

        public string GetSkinOfHero(int index) => heroes[index].skinOfHero;

        /// <summary>
        /// The configuration holds a path, and its last element alone is returned.
        /// </summary>
        public string GetAvatarResourceName(int index) => heroes[index].avatarIcon.LastPathElement();

        public string GetMiniAvatarResourceName(int index) => heroes[index].avatarMiniIcon.LastPathElement();

        public string GetRaceId(int index) => heroes[index].raceName;

        public string GetClassId(int index) => heroes[index].className;

        public string GetKindredId(int index) => heroes[index].kindredName;

        /// <summary>
        /// The var pattern matches whatever the value is; it names the colour so that it is looked
        /// up once for its four parts. The default branch merely completes the conditional.
        /// </summary>
        public Vector4 GetAvatarBackColor(int index) =>
            heroes[index].avatarBackColor is var color ? new(color.r, color.g, color.b, color.a) : default;
    }

    /// <summary>
    /// Reads through to the configured entry and keeps no copies of its own.
    /// </summary>
    public sealed class HeroConfig(HeroPropertiesSrc hero) : ObjectUnderProfiler, IHeroConfig
    {
        public string GetHeroId() => hero.id;

        public string GetHeroMusicTheme() => hero.musicTheme;

        public int GetInitialLevel() => hero.initialLevel;

        /// <summary>
        /// The configured "experience" is what killing this hero is worth, not experience that he
        /// has himself.
        /// </summary>
        public int GetPriceForKill() => hero.experience;

        public int GetLuck() => hero.luck;

        public int GetMight() => hero.might;

        public int GetIntelligence() => hero.intelligence;

        public int GetRegeneration() => hero.regeneration;

        public int GetVitality() => hero.vitality;

        public int GetDexterity() => hero.dexterity;

        public string GetHeroNameId() => hero.locId;

        public string GetHeroShortNameId() => hero.locShortNameId;

        public string GetHeroDescriptionId() => hero.locDescId;

        public string GetHeroSloganId() => hero.locSloganId;

        public bool GetTitan() => hero.titan;

        public int GetSpeed() => hero.speed;

        public int GetArmor() => hero.armor;

        public int GetWaterPoints() => hero.Waterpoints;

        public int GetFirePoints() => hero.Firepoints;

        public int GetAirPoints() => hero.Airpoints;

        public int GetEarthPoints() => hero.Earthpoints;

        /// <summary>
        /// An id, not the command itself; Hero.Builder looks it up in the commands repository.
        /// </summary>
        public string GetFirstCommandId() => hero.command1;

        public string GetSecondCommandId() => hero.command2;

        public string GetThirdCommandId() => hero.command3;

        public string GetStatueName() => hero.statue;

        public string GetCharacter() => hero.character;

        public string GetSkinOfHero() => hero.skinOfHero;
    }
}

/*
 * Presents a hero for duels as a hero definition, drawn from two sources. The level and the six
 * stats from luck to dexterity prefer the server's data and fall back on the game's own hero.
 * Names, commands, speed, armor and elemental points come from the game's hero in either case.
 */
using Viruzurive.Player.Heroes;

namespace Viruzurive.Player.Duels.Heroes;

/// <summary>
/// The definition of another player's hero: his stats come from the server, everything else from this game's hero of the same name.
/// </summary>
/// <param name="remoteHeroData">None for a copy of the player's own hero.</param>
public sealed class PvpHeroConfig(string heroId, IPvpOpponentHeroData? remoteHeroData, IHero commonHeroData)
    : ObjectUnderProfiler,
        IHeroConfig
{
    /// <summary>
    /// The id given to the constructor, which isn't compared with the ids in the two data objects.
    /// </summary>
    public string GetHeroId() => heroId;

    public string GetHeroMusicTheme() => commonHeroData.musicTheme;

    /// <summary>
    /// The fallback is used only when there is no server data at all. The server's numbers can't be
    /// null, so a level or stat of 0 from the server stays 0.
    /// </summary>
    public int GetInitialLevel() => remoteHeroData?.level ?? commonHeroData.currentLevel;

    public int GetPriceForKill() => commonHeroData.priceForKill;

    public int GetLuck() => remoteHeroData?.luck ?? commonHeroData.GetLuck(false);

    public int GetMight() => remoteHeroData?.might ?? commonHeroData.GetMight(false);

    public int GetIntelligence() => remoteHeroData?.intelligence ?? commonHeroData.GetIntelligence(false);

    public int GetRegeneration() => remoteHeroData?.regeneration ?? commonHeroData.GetRegeneration(false);

    public int GetVitality() => remoteHeroData?.vitality ?? commonHeroData.GetVitality(false);

    public int GetDexterity() => remoteHeroData?.dexterity ?? commonHeroData.GetDexterity(false);

    public string GetHeroNameId() => commonHeroData.nameId;

    public string GetHeroShortNameId() => commonHeroData.shortNameId;

    public string GetHeroDescriptionId() => commonHeroData.descriptionId;

    public string GetHeroSloganId() => commonHeroData.sloganId;

    /// <summary>
    /// Fixed, whatever the game's own hero is.
    /// </summary>
    public bool GetTitan() => false;

    public int GetSpeed() => commonHeroData.speed;

    public int GetArmor() => commonHeroData.armor;

    public int GetWaterPoints() => commonHeroData.waterPoints;

    public int GetFirePoints() => commonHeroData.firePoints;

    public int GetAirPoints() => commonHeroData.airPoints;

    public int GetEarthPoints() => commonHeroData.earthPoints;

    /// <summary>
    /// A hero without this command gives an empty text instead of null; the second and third
    /// commands follow the same rule.
    /// </summary>
    public string GetFirstCommandId() => commonHeroData.firstCommand?.commandId ?? "";

    public string GetSecondCommandId() => commonHeroData.secondCommand?.commandId ?? "";

    public string GetThirdCommandId() => commonHeroData.thirdCommand?.commandId ?? "";

    public string GetStatueName() => commonHeroData.statueName;

    public string GetCharacter() => commonHeroData.character;

    public string GetSkinOfHero() => commonHeroData.skinOfHero;
}

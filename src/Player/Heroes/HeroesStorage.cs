/*
 * Keeps what each hero has become as single entries in a key-value section. The accessors join an
 * id and a fixed ending into a key and pass it to the typed getters and setters inherited from
 * UserDataStorage. A setter and its getter must build exactly the same key, or the stored value
 * isn't found again. Ids go into the keys as given, with no change of case. UserHero knows this
 * class only as IHeroesStorage.
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Heroes;

public sealed class HeroesStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        IHeroesStorage
{
    public const string STORAGE_ID = "heroes";

    /// <summary>
    /// Shared by SetHeroLevel, GetHeroLevel and GetAllHeroesLevel, which finds the levels by this
    /// ending. Another kind of key must not end the same way, or its value would be added too: with
    /// anna_LVL = 3, bob_LVL = 5 and anna_RLT = 2 the total is 8.
    /// </summary>
    private const string LevelSuffix = "_LVL";

    public void SetHeroExperience(string heroId, int experience) => SetInt(heroId + "_EXP", experience);

    public int GetHeroExperience(string heroId) => GetInt(heroId + "_EXP");

    /// <summary>
    /// The whole key counts, so anna_L doesn't clash with anna_LVL or anna_LUP.
    /// </summary>
    public void SetHeroLuck(string heroId, int luck) => SetInt(heroId + "_L", luck);

    public int GetHeroLuck(string heroId) => GetInt(heroId + "_L");

    public void SetHeroMight(string heroId, int might) => SetInt(heroId + "_M", might);

    public int GetHeroMight(string heroId) => GetInt(heroId + "_M");

    public void SetHeroIntelligence(string heroId, int intelligence) => SetInt(heroId + "_I", intelligence);

    public int GetHeroIntelligence(string heroId) => GetInt(heroId + "_I");

    public void SetHeroRegeneration(string heroId, int regeneration) => SetInt(heroId + "_R", regeneration);

    public int GetHeroRegeneration(string heroId) => GetInt(heroId + "_R");

    public void SetHeroVitality(string heroId, int vitality) => SetInt(heroId + "_V", vitality);

    public int GetHeroVitality(string heroId) => GetInt(heroId + "_V");

    public void SetHeroDexterity(string heroId, int dexterity) => SetInt(heroId + "_D", dexterity);

    public int GetHeroDexterity(string heroId) => GetInt(heroId + "_D");

    public void SetHeroLevel(string heroId, int level) => SetInt(heroId + LevelSuffix, level);

    public int GetHeroLevel(string heroId) => GetInt(heroId + LevelSuffix);

    public void SetHeroLastUpgradedParameter(string heroId, string paramName) => SetKey(heroId + "_LUP", paramName);

    /// <summary>
    /// Empty as long as no name has been stored, as with the first and second parameters below.
    /// </summary>
    public string GetHeroLastUpgradedParameter(string heroId) => GetKey(heroId + "_LUP", "");

    public void SetHeroFirstUpgradedParameter(string heroId, string paramName) => SetKey(heroId + "_FUP", paramName);

    public string GetHeroFirstUpgradedParameter(string heroId) => GetKey(heroId + "_FUP", "");

    public void SetHeroSecondUpgradedParameter(string heroId, string paramName) => SetKey(heroId + "_SUP", paramName);

    public string GetHeroSecondUpgradedParameter(string heroId) => GetKey(heroId + "_SUP", "");

    /// <summary>
    /// Each slot has its own entry: slot 2 of anna is annaS2. UserHero stores an empty id to clear
    /// a slot.
    /// </summary>
    public void SetInventory(string heroId, int slot, string inventoryId) => SetKey($"{heroId}S{slot}", inventoryId);

    public string GetInventory(string heroId, int slot) => GetKey($"{heroId}S{slot}", "");

    public void SetHeroInfoWatched(string heroId, bool watched) => SetFlag(heroId + "_W", watched);

    public bool GetHeroInfoWatched(string heroId) => GetFlag(heroId + "_W");

    /// <summary>
    /// Takes the id of the skin, not of its hero, and writes only true.
    /// </summary>
    public void SetHeroSkinUnlocked(string skinId) => SetFlag(skinId + "_U", true);

    public bool IsHeroSkinUnlocked(string skinId) => GetFlag(skinId + "_U");

    public void SetActiveSkin(string baseHeroId, string activeSkinId) => SetKey(baseHeroId + "_AS", activeSkinId);

    /// <summary>
    /// Falls back to the hero's own id, which stands for wearing no skin.
    /// </summary>
    public string GetActiveSkin(string baseHeroId) => GetKey(baseHeroId + "_AS", baseHeroId);

    public void SetRerollLevelsTotal(string heroId, int levelsTotal) => SetInt(heroId + "_RLT", levelsTotal);

    public int GetRerollLevelsTotal(string heroId) => GetInt(heroId + "_RLT");

    /// <summary>The levels of all heroes together.</summary>
    public int GetAllHeroesLevel() =>
        GetAllKeys().Where(key => key.EndsWith(LevelSuffix, StringComparison.Ordinal)).Sum(key => GetInt(key));
}

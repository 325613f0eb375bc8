/*
 * Stands in for the saved progress of a hero in a duel, so that code which expects a heroes'
 * storage can work with him. Experience, level and stats come from the server's data or, without
 * it, from the game's own hero, by the same rule as in PvpHeroConfig, so both agree when made from
 * the same data. The setters do nothing, and a value read after a set is the old one.
 */
using Viruzurive.Player.Heroes;

namespace Viruzurive.Player.Duels.Heroes;

/// <summary>
/// The progress of another player's hero. It is read-only and made for one hero: the ids that it is asked for don't matter.
/// </summary>
/// <param name="remoteHeroData">None for a copy of the player's own hero.</param>
public sealed class PvpHeroStorage(IPvpOpponentHeroData? remoteHeroData, IHero commonHeroData) : ObjectUnderProfiler, IHeroesStorage
{
    public int GetHeroExperience(string heroId) => remoteHeroData?.experience ?? commonHeroData.experience;

    public int GetHeroLevel(string heroId) => remoteHeroData?.level ?? commonHeroData.currentLevel;

    public int GetHeroLuck(string heroId) => remoteHeroData?.luck ?? commonHeroData.GetLuck(false);

    public int GetHeroMight(string heroId) => remoteHeroData?.might ?? commonHeroData.GetMight(false);

    public int GetHeroIntelligence(string heroId) => remoteHeroData?.intelligence ?? commonHeroData.GetIntelligence(false);

    public int GetHeroRegeneration(string heroId) => remoteHeroData?.regeneration ?? commonHeroData.GetRegeneration(false);

    public int GetHeroVitality(string heroId) => remoteHeroData?.vitality ?? commonHeroData.GetVitality(false);

    public int GetHeroDexterity(string heroId) => remoteHeroData?.dexterity ?? commonHeroData.GetDexterity(false);

    /// <summary>
    /// No upgrades are recorded for this hero, so the three upgrade getters give an empty text.
    /// </summary>
    public string GetHeroLastUpgradedParameter(string heroId) => "";

    public string GetHeroFirstUpgradedParameter(string heroId) => "";

    public string GetHeroSecondUpgradedParameter(string heroId) => "";

    /// <summary>
    /// Gives the first piece whose slotIndex matches. With pieces in slots 0 and 2, slot 1 gives an
    /// empty text, as do a hero without equipment and a copy of the player's own hero. The id may
    /// name a piece that PvpHeroInventoriesContainerFactory left out of its container.
    /// </summary>
    public string GetInventory(string heroId, int slot) =>
        remoteHeroData?.inventories?.FirstOrDefault(worn => worn.slotIndex == slot)?.inventoryId ?? "";

    public bool GetHeroInfoWatched(string heroId) => true;

    /// <summary>
    /// Here the id does count: only the id that the server sent is unlocked. For a copy of the
    /// player's own hero there is no such id, so no skin is.
    /// </summary>
    public bool IsHeroSkinUnlocked(string skinId) => remoteHeroData?.heroId == skinId;

    /// <summary>
    /// The id comes back unchanged, so no other skin is ever put in its place.
    /// </summary>
    public string GetActiveSkin(string baseHeroId) => baseHeroId;

    public int GetRerollLevelsTotal(string heroId) => 0;

    /// <summary>
    /// This setter and those below are empty because the interface demands them; they neither throw
    /// nor report that nothing was kept.
    /// </summary>
    public void SetHeroExperience(string heroId, int experience) { }

    public void SetHeroLevel(string heroId, int level) { }

    public void SetHeroLuck(string heroId, int luck) { }

    public void SetHeroMight(string heroId, int might) { }

    public void SetHeroIntelligence(string heroId, int intelligence) { }

    public void SetHeroRegeneration(string heroId, int regeneration) { }

    public void SetHeroVitality(string heroId, int vitality) { }

    public void SetHeroDexterity(string heroId, int dexterity) { }

    public void SetHeroLastUpgradedParameter(string heroId, string paramName) { }

    public void SetHeroFirstUpgradedParameter(string heroId, string paramName) { }

    public void SetHeroSecondUpgradedParameter(string heroId, string paramName) { }

    public void SetInventory(string heroId, int slot, string inventoryId) { }

    public void SetHeroInfoWatched(string heroId, bool watched) { }

    public void SetHeroSkinUnlocked(string skinId) { }

    public void SetActiveSkin(string baseHeroId, string activeSkinId) { }

    public void SetRerollLevelsTotal(string heroId, int levelsTotal) { }
}

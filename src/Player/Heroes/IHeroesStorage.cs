/*
 * Separates the heroes' progress from the way it is kept: UserHero and UserHeroSkin work against
 * this contract, and HeroesStorage fulfils it with one entry for each value. Most values come as a
 * setter and a getter that must be given the same id.
 */
namespace Viruzurive.Player.Heroes;

/// <summary>What each hero has become, by its id. A hero never stored has level 0.</summary>
public interface IHeroesStorage
{
    void SetHeroExperience(string heroId, int experience);
    int GetHeroExperience(string heroId);
    void SetHeroLuck(string heroId, int luck);
    int GetHeroLuck(string heroId);
    void SetHeroMight(string heroId, int might);
    int GetHeroMight(string heroId);
    void SetHeroIntelligence(string heroId, int intelligence);
    int GetHeroIntelligence(string heroId);
    void SetHeroRegeneration(string heroId, int regeneration);
    int GetHeroRegeneration(string heroId);
    void SetHeroVitality(string heroId, int vitality);
    int GetHeroVitality(string heroId);
    void SetHeroDexterity(string heroId, int dexterity);
    int GetHeroDexterity(string heroId);
    /// <summary>
    /// UserHero.unlocked asks whether this level is above 0, so storing a positive level is what
    /// makes a hero join.
    /// </summary>
    void SetHeroLevel(string heroId, int level);
    int GetHeroLevel(string heroId);
    void SetHeroLastUpgradedParameter(string heroId, string paramName);
    string GetHeroLastUpgradedParameter(string heroId);
    void SetHeroFirstUpgradedParameter(string heroId, string paramName);
    string GetHeroFirstUpgradedParameter(string heroId);
    void SetHeroSecondUpgradedParameter(string heroId, string paramName);
    string GetHeroSecondUpgradedParameter(string heroId);
    /// <summary>
    /// An empty id empties the slot, and GetInventory returns an empty id for a slot never filled.
    /// </summary>
    void SetInventory(string heroId, int slot, string inventoryId);
    string GetInventory(string heroId, int slot);
    void SetHeroInfoWatched(string heroId, bool watched);
    bool GetHeroInfoWatched(string heroId);
    /// <summary>
    /// Kept apart from the hero's level, so a skin can be owned before its hero joins.
    /// </summary>
    void SetHeroSkinUnlocked(string skinId);
    bool IsHeroSkinUnlocked(string skinId);
    void SetActiveSkin(string baseHeroId, string activeSkinId);

    /// <returns>The hero's own id when it wears no skin.</returns>
    string GetActiveSkin(string baseHeroId);
    void SetRerollLevelsTotal(string heroId, int levelsTotal);
    int GetRerollLevelsTotal(string heroId);
}

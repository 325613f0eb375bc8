/*
 * Answers for the store of heroes in a battle without a profile, from memory alone. The numeric
 * values share one dictionary, keyed by the hero's id together with the name of the value: setters
 * write to it and getters read it through Get. Upgraded parameters, inventory, skins, the watched
 * mark and reroll levels aren't stored at all: their getters give fixed answers and their setters
 * do nothing.
 */
using Viruzurive.Player.Heroes;

namespace Viruzurive.Metagame.BattleSetup;

/// <summary>Keeps the heroes' levels and the like for a battle without a profile. All of it is forgotten with the battle.</summary>
public sealed class FakeHeroStorage : ObjectUnderProfiler, IHeroesStorage
{
    /// <summary>
    /// One hero's values lie side by side under different names: a luck of 3 for hero "a" is kept
    /// under ("a", "luck").
    /// </summary>
    private readonly Dictionary<(string Hero, string Value), int> values = [];

    /// <summary>
    /// The setters take the key's second half from the parameter's name, while the getters spell it
    /// out. Renaming a parameter without its getter's text would make the getter return 0.
    /// </summary>
    public void SetHeroExperience(string heroId, int experience) => values[(heroId, nameof(experience))] = experience;

    public int GetHeroExperience(string heroId) => Get(heroId, "experience");

    public void SetHeroLuck(string heroId, int luck) => values[(heroId, nameof(luck))] = luck;

    public int GetHeroLuck(string heroId) => Get(heroId, "luck");

    public void SetHeroMight(string heroId, int might) => values[(heroId, nameof(might))] = might;

    public int GetHeroMight(string heroId) => Get(heroId, "might");

    public void SetHeroIntelligence(string heroId, int intelligence) => values[(heroId, nameof(intelligence))] = intelligence;

    public int GetHeroIntelligence(string heroId) => Get(heroId, "intelligence");

    public void SetHeroRegeneration(string heroId, int regeneration) => values[(heroId, nameof(regeneration))] = regeneration;

    public int GetHeroRegeneration(string heroId) => Get(heroId, "regeneration");

    public void SetHeroVitality(string heroId, int vitality) => values[(heroId, nameof(vitality))] = vitality;

    public int GetHeroVitality(string heroId) => Get(heroId, "vitality");

    public void SetHeroDexterity(string heroId, int dexterity) => values[(heroId, nameof(dexterity))] = dexterity;

    public int GetHeroDexterity(string heroId) => Get(heroId, "dexterity");

    public void SetHeroLevel(string heroId, int level) => values[(heroId, nameof(level))] = level;

    public int GetHeroLevel(string heroId) => Get(heroId, "level");

    /// <summary>
    /// Empty whatever has been set, as the setter below drops its value. The same goes for the
    /// other texts here.
    /// </summary>
    public string GetHeroLastUpgradedParameter(string heroId) => "";

    public string GetHeroFirstUpgradedParameter(string heroId) => "";

    public string GetHeroSecondUpgradedParameter(string heroId) => "";

    public string GetInventory(string heroId, int slot) => "";

    public bool GetHeroInfoWatched(string heroId) => true;

    public bool IsHeroSkinUnlocked(string skinId) => false;

    /// <summary>
    /// The base hero's own id stands for its skin, so the answer isn't empty as for the other
    /// texts.
    /// </summary>
    public string GetActiveSkin(string baseHeroId) => baseHeroId;

    public int GetRerollLevelsTotal(string heroId) => 0;

    public void SetHeroLastUpgradedParameter(string heroId, string paramName) { }

    public void SetHeroFirstUpgradedParameter(string heroId, string paramName) { }

    public void SetHeroSecondUpgradedParameter(string heroId, string paramName) { }

    public void SetInventory(string heroId, int slot, string inventoryId) { }

    public void SetHeroInfoWatched(string heroId, bool watched) { }

    public void SetHeroSkinUnlocked(string skinId) { }

    public void SetActiveSkin(string baseHeroId, string activeSkinId) { }

    public void SetRerollLevelsTotal(string heroId, int levelsTotal) { }

    /// <summary>
    /// A value that was never set reads as 0, so a hero unknown to the store has level 0 and no
    /// experience.
    /// </summary>
    private int Get(string heroId, string value) => values.GetValueOrDefault((heroId, value));
}

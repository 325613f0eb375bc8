using Viruzurive.Battle.Ai;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Doors;

/// <summary>
/// The seam between the rules and whatever started the battle: what they ask of it and what they tell it. The answers here are those
/// of a battle with nothing behind it; each kind of battle replaces what it decides itself.
/// </summary>
public interface IBattleInjection
{
    /// <summary>
    /// The player's seat on the map, 1 or 2: where his heroes begin. His team is the first one on either (<see cref="Team.isPlayers"/>).
    /// </summary>
    int playerTeamNo => 1;

    /// <summary>
    /// Whether another player's game plays the same battle. Then nothing that only one of the two games knows may influence the rules.
    /// </summary>
    bool isShared => false;

    /// <summary>Whether equipment counts in this battle.</summary>
    bool allowInventoryUse => true;
    bool isSaveAvailable => false;
    bool x2ExpModeEnabled => false;

    /// <summary>Whether the main tutorial is completed. Until then a beaten team of the player is revived instead of losing.</summary>
    bool mainTutorialCompleted => true;

    /// <summary>Whether the player's heroes have no behaviour of their own, so that only the player moves them.</summary>
    bool isWarmode => false;

    /// <summary>Whether tokens that the first team takes fly to its panel.</summary>
    bool showTeam1TokenAnimation => true;

    IBattleParticipant? GetParticipantBy(string heroId) => null;

    /// <summary>The health with which the hero enters the battle; below 1 for full health.</summary>
    int GetParticipantHealth(string heroId) => -1;
    bool IsHeroBot(bool isBot, Team team) => isBot;

    /// <summary>The behaviour of units that another player leads; none when there are no such units.</summary>
    AiNode? GetAiNode() => null;

    // These methods take the unit, not the hero's id, because its side matters: a hired hero may meet the same hero among its opponents.
    int GetHpForMatch(Unit unit, int hp) => hp;
    int GetMightForMatch(Unit unit, int might) => might;
    int GetRegenerationForMatch(Unit unit, int regeneration) => regeneration;
    int GetLuckForMatch(Unit unit, int luck) => luck;
    int GetEnergyForMatch(Unit unit, int energy) => energy;
    int GetInputDamageBonus(Unit unit, int inputDamageBonus) => inputDamageBonus;

    bool IsSpellBookAvailable() => true;

    /// <summary>The level of a spell in the player's spell book; 0 for a spell that the player hasn't learned.</summary>
    int GetSpellBookSpellLevel(string spellId) => 0;

    /// <summary>What the given level adds to a spell of the player's spell book; none in a battle without that book.</summary>
    int? GetSpellUpgradeValue(string spellId, int level) => null;

    void SetActiveTeam(Team? team) { }
    void RegisterBattleUnit(Unit unit) { }
    void ElementCollected(TokenTypeEnum token, int amount) { }
    void UnitSpellAppliedWith(int fire, int air, int earth, int water) { }
    void SpellBookSpellApplied(Spell spell, int fire, int air, int earth, int water) { }
    void DamageCaused(int amount) { }
    void AlliesXPRestored(int amount) { }
    void HeroKilled(Unit? killer, Unit victim) { }

    /// <summary>Called when an operation of a spell has killed a unit.</summary>
    void UnitDead(Unit victim, Unit killer) { }

    /// <summary>Called when a unit of the first team has cast a spell that touched these units of the second.</summary>
    void MultiDamage(Unit caster, IReadOnlyList<Unit> damaged) { }
}

using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Inputs;
using Viruzurive.Battle.Rules.Operations.Algorithms;
using Viruzurive.Battle.Rules.Targets;

namespace Viruzurive.Battle.Rules.Spells;

/// <summary>All spells of the game. Every battle shares them and nobody changes them: code that upgrades a spell clones it first.</summary>
public sealed class SpellManager
{
    private readonly AlgorithmFactory _algorithmFactory = new();
    private readonly InputRuleFactory _inputRuleFactory = new();
    private readonly TargetRuleFactory _targetRuleFactory = new();
    private readonly Dictionary<string, Spell> byId = [];

    public SpellManager(IReadOnlyList<SpellSrc> sources)
    {
        spells = CreateSpells(sources);
        foreach (Spell spell in spells)
            byId.TryAdd(spell.id, spell);
    }

    public IReadOnlyList<Spell> spells { get; }

    /// <summary>Finds a spell by its id; none for an unknown id.</summary>
    public Spell? GetById(string id) => byId.GetValueOrDefault(id);

    public List<Spell> CreateSpells(IReadOnlyList<SpellSrc> sources) =>
        [.. sources.Select(src => new Spell(src, _inputRuleFactory, _targetRuleFactory, _algorithmFactory))];
}

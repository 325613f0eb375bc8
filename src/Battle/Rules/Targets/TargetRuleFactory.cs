namespace Viruzurive.Battle.Rules.Targets;

/// <summary>Keeps one rule of each kind, shared by all spells and all threads.</summary>
public sealed class TargetRuleFactory
{
    private readonly Dictionary<string, TargetRule> _targetRules = new()
    {
        ["caster"] = new Caster(),
        ["target"] = new Target(),
        ["target_cell"] = new TargetCell(),
        ["all"] = new All(),
        ["all_no_caster"] = new AllNoCaster(),
        ["all_ally"] = new AllAlly(),
        ["all_ally_no_caster"] = new AllAllyNoCaster(),
        ["all_enemy"] = new AllEnemy(),
        ["random_ally"] = new RandomAlly(),
        ["random_ally_no_caster"] = new RandomAllyNoCaster(),
        ["random_enemy"] = new RandomEnemy(),
        ["random_hero"] = new RandomHero(),
        ["random_hero_no_caster"] = new RandomHeroNoCaster(),
    };

    public TargetRuleFactory()
    {
        foreach ((string name, TargetRule rule) in _targetRules)
            rule.id = name;
    }

    public IReadOnlyCollection<string> names => _targetRules.Keys;

    /// <summary>The rule of this name; for an unknown name, a rule that reaches nobody.</summary>
    public TargetRule Find(string name) => _targetRules.GetValueOrDefault(name) ?? new TargetRule();
}

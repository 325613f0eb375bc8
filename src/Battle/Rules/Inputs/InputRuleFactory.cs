namespace Viruzurive.Battle.Rules.Inputs;

/// <summary>Keeps one rule of each kind, shared by all spells and all threads.</summary>
public sealed class InputRuleFactory
{
    private readonly Dictionary<string, InputRule> _inputRules = new()
    {
        ["none"] = new None(),
        ["all"] = new All(),
        ["ally"] = new Ally(),
        ["ally_no_caster"] = new AllyNoCaster(),
        ["enemy"] = new Enemy(),
        ["cell"] = new Cell(),
        ["empty_cell"] = new EmptyCell(),
        ["zone2x2"] = new Zone2x2(),
        ["zone3x3"] = new Zone3x3(),
        ["zone4x4"] = new Zone4x4(),
        ["zone5x5"] = new Zone5x5(),
        ["random_enemy"] = new RandomEnemy(),
        ["random_ally"] = new RandomAlly(),
    };

    public InputRuleFactory()
    {
        foreach ((string name, InputRule rule) in _inputRules)
            rule.id = name;
    }

    public IReadOnlyCollection<string> names => _inputRules.Keys;

    /// <summary>The rule of this name; for an unknown name, a rule that offers nothing.</summary>
    public InputRule Find(string name) => _inputRules.GetValueOrDefault(name) ?? new None();
}

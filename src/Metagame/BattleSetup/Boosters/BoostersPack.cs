/*
 * Collects the boosters chosen for a battle and works out the heroes' raised values from them.
 * AddBooster fills a dictionary from type to value, and the Increase methods read it: hitpoints
 * and attack go through Multiply as a percentage, the other four through Add as a flat amount.
 * Both round up, and both return the amount unchanged when no booster of that type is present.
 */
namespace Viruzurive.Metagame.BattleSetup.Boosters;

public enum BoosterType
{
    Hitpoints = 0,
    Attack = 1,
    Energy = 2,
    Armor = 3,
    Regeneration = 4,
    Luck = 5,
}

/// <summary>The boosters for one battle, and their effect on the heroes' values.</summary>
public interface IBoostersPack
{
    IReadOnlyList<int> activatedIndexes { get; }
    void AddBooster(BoosterType type, float value, int index);
    bool HasBooster(BoosterType type);
    int IncreaseHitpoints(int hp);
    int IncreaseAttack(int attack);
    int IncreaseRegeneration(int regeneration);
    int IncreaseLuck(int luck);
    int IncreaseEnergy(int energy);
    int IncreaseArmor(int armor);
}

public sealed class BoostersPack : ObjectUnderProfiler, IBoostersPack
{
    private readonly Dictionary<BoosterType, float> activatedBoosters = [];
    private readonly List<int> _activatedIndexes = [];

    /// <summary>
    /// This is the live list, so boosters added later show up in it too.
    /// </summary>
    public IReadOnlyList<int> activatedIndexes => _activatedIndexes;

    /// <summary>Adds a booster. Only one of a kind has an effect.</summary>
    public void AddBooster(BoosterType type, float value, int index)
    {
        // The first booster of a type wins. A second one changes neither the value nor the list of
        // indexes.
        if (activatedBoosters.TryAdd(type, value))
            _activatedIndexes.Add(index);
    }

    public bool HasBooster(BoosterType type) => activatedBoosters.ContainsKey(type);

    /// <summary>
    /// With a value of 10, 45 becomes 49.5 and is rounded up to 50.
    /// </summary>
    public int IncreaseHitpoints(int hp) => Multiply(BoosterType.Hitpoints, hp);

    public int IncreaseAttack(int attack) => Multiply(BoosterType.Attack, attack);

    public int IncreaseRegeneration(int regeneration) => Add(BoosterType.Regeneration, regeneration);

    public int IncreaseLuck(int luck) => Add(BoosterType.Luck, luck);

    public int IncreaseEnergy(int energy) => Add(BoosterType.Energy, energy);

    public int IncreaseArmor(int armor) => Add(BoosterType.Armor, armor);

    // Reckoned in single precision: in double, 100 and a tenth would be 111.
    private int Multiply(BoosterType type, int amount) =>
        activatedBoosters.TryGetValue(type, out float percent) ? (int)MathF.Ceiling(amount * (1 + percent / 100)) : amount;

    /// <summary>
    /// A fraction counts as a whole point: 3 and 1.5 give 5.
    /// </summary>
    private int Add(BoosterType type, int amount) =>
        activatedBoosters.TryGetValue(type, out float more) ? (int)MathF.Ceiling(amount + more) : amount;
}

/*
 * Holds a spell's texts, icon, element costs and operations for the screens outside battles. A
 * command is made only through the nested builder or by Clone, as the constructor is private. Most
 * questions about the spell are answered from its operations, while the spell book question
 * depends on its type. An upgrade changes the object in place, through SetUpgradeValue, so a
 * caller first takes a clone and then upgrades that. Whether the upgrade raises the amounts or
 * lowers the costs depends on the kinds of operations in the spell.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Player.Heroes.Commands;

/// <summary>A spell as the player sees it outside battles.</summary>
public interface IHeroCommand
{
    string commandId { get; }
    string nameId { get; }
    string descriptionId { get; }
    ICommandResource icon { get; }
    string iconName { get; }
    SpellSrc.SpellType spellType { get; }
    int GetOperationsCount();
    IHeroSpellOperation GetOperation(int index);

    /// <summary>Whether the spell reaches only units beside the hero.</summary>
    bool IsAdjacent();
    bool IsEvasionAllowed();
    bool IsDamageSpell();
    bool IsSpellBookSpell();

    /// <summary>Whether the spell gets stronger with its level. Other spells get cheaper.</summary>
    bool IsValueUpgradeSpell();
    int GetFire();
    int GetAir();
    int GetEarth();
    int GetWater();

    /// <summary>Whether the spell costs elements.</summary>
    bool HasRequirements();

    /// <summary>Sets the strength of an upgraded spell. Only for a clone, since all heroes share the original.</summary>
    void SetUpgradeValue(int value);
    IHeroCommand Clone();
}

public sealed class HeroCommand : ObjectUnderProfiler, IHeroCommand
{
    // The operations that have no amount, such as moving somebody.
    private static readonly string[] withoutValue = ["move", "swap_any", "swap", "teleport_ally", "teleport_enemy", "teleport", "refresh"];

    /// <summary>
    /// SetUpgradeValue changes these objects themselves, so two commands must not share them if one
    /// is to be upgraded.
    /// </summary>
    private IHeroSpellOperation[] operations = [];
    private int fire,
        air,
        earth,
        water;

    private HeroCommand() { }

    public required string commandId { get; init; }
    public required string nameId { get; init; }
    public required string descriptionId { get; init; }
    public required ICommandResource icon { get; init; }
    public required string iconName { get; init; }
    public required SpellSrc.SpellType spellType { get; init; }

    public int GetOperationsCount() => operations.Length;

    public IHeroSpellOperation GetOperation(int index) => operations[index];

    /// <summary>
    /// The first operation decides for the whole spell, so the order of the operations matters. A
    /// spell without operations counts as adjacent.
    /// </summary>
    public bool IsAdjacent() => operations.Length == 0 || operations[0].IsAdjacent();

    public bool IsEvasionAllowed() => operations.Any(operation => operation.targetLuck);

    /// <summary>
    /// The sign tells damage from healing, so an "hp" operation with a positive range is not
    /// damage. One bound below 0 is enough.
    /// </summary>
    public bool IsDamageSpell() =>
        operations.Any(operation => operation.operation == "hp" && (operation.value < 0 || operation.valueMax < 0));

    /// <summary>
    /// Compares the numeric values of the enum, so the spell book types must stay in one unbroken
    /// run from BOOK_AIR to BOOK_DEATH.
    /// </summary>
    public bool IsSpellBookSpell() => spellType is >= SpellSrc.SpellType.BOOK_AIR and <= SpellSrc.SpellType.BOOK_DEATH;

    /// <summary>
    /// One operation without an amount, such as "teleport" next to "hp", makes the whole spell one
    /// that gets cheaper. With no operations the result is true, and SetUpgradeValue then changes
    /// nothing.
    /// </summary>
    public bool IsValueUpgradeSpell() => operations.All(HasValue);

    public int GetFire() => fire;

    public int GetAir() => air;

    public int GetEarth() => earth;

    public int GetWater() => water;

    public bool HasRequirements() => fire > 0 || air > 0 || earth > 0 || water > 0;

    /// <summary>
    /// The value is a change on top of the present state, so calls add up: 2 and then 3 have the
    /// effect of 5 as long as no cost reaches 0.
    /// </summary>
    public void SetUpgradeValue(int value)
    {
        if (IsValueUpgradeSpell())
        {
            foreach (IHeroSpellOperation operation in operations)
                operation.ApplyValueUpgrade(value);
            return;
        }
        // Each element is lowered by the full value and stops at 0. With a value of 2, costs of 3
        // fire and 1 air become 1 and 0.
        fire = Math.Max(0, fire - value);
        air = Math.Max(0, air - value);
        earth = Math.Max(0, earth - value);
        water = Math.Max(0, water - value);
    }

    /// <summary>
    /// The operations are cloned one by one because an upgrade writes to them; a copied array alone
    /// would still lead to the shared objects. The icon stays shared.
    /// </summary>
    public IHeroCommand Clone() =>
        new HeroCommand
        {
            commandId = commandId,
            nameId = nameId,
            descriptionId = descriptionId,
            icon = icon,
            iconName = iconName,
            spellType = spellType,
            operations = [.. operations.Select(operation => operation.Clone())],
            fire = fire,
            air = air,
            earth = earth,
            water = water,
        };

    private static bool HasValue(IHeroSpellOperation operation) => !withoutValue.Contains(operation.operation);

    public sealed class Builder
    {
        private string commandId = "",
            nameId = "",
            descriptionId = "",
            iconName = "";
        private ICommandResource icon = new SpriteCommandIconResource(null);
        private SpellSrc.SpellType spellType;
        private IHeroSpellOperation[] operations = [];
        private int fire,
            air,
            earth,
            water;

        /// <summary>
        /// The assignment runs while the argument of Set is evaluated, and Set then only returns
        /// the builder for the next call.
        /// </summary>
        public Builder WithCommandId(string commandId) => Set(this.commandId = commandId);

        public Builder WithName(string nameId) => Set(this.nameId = nameId);

        public Builder WithDescription(string descriptionId) => Set(this.descriptionId = descriptionId);

        public Builder WithSpellType(SpellSrc.SpellType spellType) => Set(this.spellType = spellType);

        public Builder WithSpellOperations(IHeroSpellOperation[] operations) => Set(this.operations = operations);

        public Builder WithIcon(ICommandResource icon) => Set(this.icon = icon);

        public Builder WithIconName(string iconName) => Set(this.iconName = iconName);

        public Builder WithElementRequirements(int fire, int air, int earth, int water) =>
            Set((this.fire, this.air, this.earth, this.water) = (fire, air, earth, water));

        /// <summary>
        /// The array of operations is handed over without a copy, so commands from repeated calls
        /// on one builder share their operations.
        /// </summary>
        public HeroCommand Build() =>
            new()
            {
                commandId = commandId,
                nameId = nameId,
                descriptionId = descriptionId,
                icon = icon,
                iconName = iconName,
                spellType = spellType,
                operations = operations,
                fire = fire,
                air = air,
                earth = earth,
                water = water,
            };

        private Builder Set<T>(T _) => this;
    }
}

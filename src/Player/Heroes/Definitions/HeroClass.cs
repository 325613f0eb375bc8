/*
 * Describes hero classes as traits with a list of inventory slots, and keeps them by id. The
 * builder collects the slots next to the common trait values, and the inherited Build calls Create
 * before it fills in icon and weights.
 */
using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Player.Heroes.Definitions;

/// <summary>A hero's work. It says what he may wear, and from which level on.</summary>
public interface IHeroClass : IHeroTrait
{
    int slotsTotal { get; }
    InventorySlotId GetSlotTypeAt(int slotIndex);
    int GetSlotUnlockLevelAt(int slotIndex);
}

public sealed class HeroClass(string id, IInventorySlotsConfig[] slots) : HeroTrait(id, "CLASS"), IHeroClass
{
    public int slotsTotal => slots.Length;

    /// <summary>
    /// The index is the place in the list, not the slot's id. It must be below slotsTotal, or the
    /// array throws.
    /// </summary>
    public InventorySlotId GetSlotTypeAt(int slotIndex) => slots[slotIndex].id;

    public int GetSlotUnlockLevelAt(int slotIndex) => slots[slotIndex].unlockLevel;

    public sealed class Builder : BuilderBase<Builder, HeroClass>
    {
        private IInventorySlotsConfig[] slots = [];

        public Builder WithInventorySlots(IInventorySlotsConfig[] slots)
        {
            this.slots = slots;
            return this;
        }

        protected override HeroClass Create() => new(id, slots);
    }
}

public interface IHeroClassesRepository
{
    IHeroClass? GetClassBy(string classId);
}

public sealed class HeroClassesRepository : ObjectUnderProfiler, IHeroClassesRepository
{
    private readonly Dictionary<string, IHeroClass> classes = new(StringComparer.Ordinal);

    /// <summary>
    /// Throws if the id is already there, so each class can be added once.
    /// </summary>
    public void AddClass(string classId, IHeroClass heroClass) => classes.Add(classId, heroClass);

    public IHeroClass? GetClassBy(string classId) => classes.GetValueOrDefault(classId);
}

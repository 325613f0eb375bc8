using Viruzurive.Core.Device;

namespace Viruzurive.Player.Arenas.Draft;

/// <summary>The rules of an event. A run remembers the one that it has drawn by its place among them.</summary>
public interface IColliseumModifiersRepository
{
    (IColliseumModifier modifier, int index) GetRandomModifier();
    IColliseumModifier GetModifierByIndex(int index);
}

public sealed class ColliseumModifiersRepository(IRandom<int> random) : ObjectUnderProfiler, IColliseumModifiersRepository
{
    private readonly List<IColliseumModifier> modifiers = [];

    public void AddModifier(IColliseumModifier modifier) => modifiers.Add(modifier);

    public (IColliseumModifier modifier, int index) GetRandomModifier()
    {
        int index = random.Range(0, modifiers.Count);
        return (modifiers[index], index);
    }

    public IColliseumModifier GetModifierByIndex(int index) => modifiers[index];
}

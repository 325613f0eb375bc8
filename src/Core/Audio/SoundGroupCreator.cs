using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Sound;

namespace Viruzurive.Core.Audio;

/// <summary>Makes a set of sounds playable as long as this component lives.</summary>
public sealed class SoundGroupCreator : ReleasableComponent
{
    public required SoundGroups groups { get; init; }
    public required string set { get; init; }

    protected override void Created() => groups.AddSet(set);

    protected override void Destroyed()
    {
        groups.RemoveSet(set);
        base.Destroyed();
    }
}

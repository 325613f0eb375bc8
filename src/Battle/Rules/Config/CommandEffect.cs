using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Numbers;

namespace Viruzurive.Battle.Rules.Config;

/// <summary>An effect on the whole screen, some time after a spell has begun.</summary>
public sealed class CommandEffect : ObjectUnderProfiler
{
    public float delay;
    public CommandEffectType type;

    public CommandEffect Clone() => (CommandEffect)MemberwiseClone();

    public bool Compare(CommandEffect? d) => d is not null && delay.IsEqual(d.delay) && type == d.type;
}

using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Rules.Actions;

/// <summary>One forced move onto one cell.</summary>
public sealed class LogicMoveDiff : ObjectUnderProfiler
{
    public SpellOperationActionEffect effect;

    /// <summary>The kind of the token that was taken or destroyed on the cell.</summary>
    public TokenProperties? tokenProperties;
}

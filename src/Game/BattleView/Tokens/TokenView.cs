using Viruzurive.Battle.Rules.Tokens;
using Viruzurive.Game.Core.Lifetime;

namespace Viruzurive.Game.BattleView.Tokens;

public sealed class TokenView : ComponentUnderProfiler
{
    public required Token token { get; init; }
    public void UpdateTransparency(bool show) { }
}

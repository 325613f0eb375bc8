/*
 * A log that writes nothing, since it keeps AiLogInfo's empty methods.
 */
namespace Viruzurive.Battle.Ai;

public sealed class AiLogInfoDisabled : AiLogInfo
{
    public override bool enabled => false;
}

/*
 * Tells which screen effect a CommandEffect plays; shakeHi is 1 here but 5 in FxEffectType.
 */
namespace Viruzurive.Battle.Rules.Config;

public enum CommandEffectType
{
    none = 0,
    shakeHi = 1,
    shakeMid = 2,
    shakeLo = 3,
}

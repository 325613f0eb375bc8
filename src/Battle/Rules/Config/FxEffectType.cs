/*
 * Names the kind of an FxDesc; a new one starts with none.
 */
namespace Viruzurive.Battle.Rules.Config;

public enum FxEffectType
{
    none = 0,
    poison = 1,
    statFreeze = 2,
    damage = 3,
    heal = 4,
    shakeHi = 5,
    shakeMid = 6,
    shakeLo = 7,
}

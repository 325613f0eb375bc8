namespace Viruzurive.Common.Figures;

/// <summary>The bones of a fighter. The main hand strikes, the off hand guards. Parents come before their children.</summary>
public enum Bone
{
    Hips,
    Torso,
    Head,
    Hair,
    Cape,
    MainUpperArm,
    MainLowerArm,
    MainHand,
    OffUpperArm,
    OffLowerArm,
    OffHand,
    MainThigh,
    MainShin,
    OffThigh,
    OffShin,
}

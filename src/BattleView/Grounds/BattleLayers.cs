using Viruzurive.Engine.Frames;

namespace Viruzurive.BattleView.Grounds;

/// <summary>The sorting layers of a battle. A layer lies behind or before another whatever the drawing order of its objects.</summary>
public static class BattleLayers
{
    public const string Background = "background";
    public const string Ground = "groundView";

    /// <summary>The layer of fighters who step out of the battle for a moment.</summary>
    public const string Above = "groundView2";
    public const string Foreground = "foreground";

    public static void AddTo(World world) => world.renderers.layers.Add(Background, Ground, Above, Foreground);
}

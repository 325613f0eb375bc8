namespace Viruzurive.Engine.Input;

/// <summary>The numbers of the mouse's buttons. Fingers count up from 0.</summary>
public static class Pointer
{
    public const int Left = -1;
    public const int Right = -2;
    public const int Middle = -3;

    public static bool IsFinger(int pointer) => pointer >= 0;
}

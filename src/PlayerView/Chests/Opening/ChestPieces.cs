namespace Viruzurive.PlayerView.Chests.Opening;

/// <summary>Where the pieces of a chest lie, seen from the middle of its foot.</summary>
internal static class ChestPieces
{
    public const float Width = 280,
        Rim = 121;
    public const float BoxHeight = 136,
        LidPictureHeight = 146,
        OpenHeight = 154;

    /// <summary>Of the lid's middle.</summary>
    public const float LidHeight = Rim - 16 + LidPictureHeight / 2;

    /// <summary>How much larger than on paper it stands there.</summary>
    public const float Scale = 1.22f;

    /// <summary>The chest's foot, and where things come out of it, seen from the middle of the screen.</summary>
    public const float Floor = -290,
        Mouth = Floor + Rim * Scale;
}

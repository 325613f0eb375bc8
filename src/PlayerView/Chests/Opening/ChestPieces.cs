namespace Viruzurive.PlayerView.Chests.Opening;

/// <summary>Where the pieces of a chest lie, seen from the middle of its foot.</summary>
internal static class ChestPieces
{
    public const float Width = 280,
        Rim = 121;
    public const float BoxHeight = 136,
        LidPictureHeight = 146,
        OpenHeight = 154;

    /// <summary>The height of the lid's middle above the chest's foot.</summary>
    public const float LidHeight = Rim - 16 + LidPictureHeight / 2;

    /// <summary>How much larger the chest is shown than it was drawn.</summary>
    public const float Scale = 1.22f;

    /// <summary>The heights of the chest's foot and of its opening, measured from the middle of the screen.</summary>
    public const float Floor = -290,
        Mouth = Floor + Rim * Scale;
}

namespace Viruzurive.Core.LoadingScreen;

public sealed record ProgressInfo(string spritePath, string headerId, string[] descriptionIds) : IProgressInfo;

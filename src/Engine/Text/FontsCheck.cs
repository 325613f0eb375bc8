using System.Text;
using Viruzurive.Common.Content;

namespace Viruzurive.Engine.Text;

/// <summary>Each face can write in both languages.</summary>
public sealed class FontsCheck : IContentCheck
{
    private static readonly Rune[] samples = [new('g'), new('Я')];

    public void Run(ContentReport report)
    {
        Fonts fonts = new(report.Content);
        foreach (Face face in Enum.GetValues<Face>())
        {
            report.Count("fonts", 1);
            foreach (Rune letter in samples)
                if (!fonts[face].CanDraw(letter)) report.Fault(Fonts.Folder, face.ToString(), $"can't draw '{letter}'.");
        }
    }
}

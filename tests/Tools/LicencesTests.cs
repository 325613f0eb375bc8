using Viruzurive.Common.Content;
using Viruzurive.Tools.Licences;

namespace Viruzurive.Tests.Tools;

public sealed class LicencesTests
{
    /// <summary>A package that joins the game without a licence fails here, before anybody hands it on.</summary>
    [Fact]
    public void Every_library_in_the_game_comes_with_its_licence()
    {
        string assets = Path.Combine(ContentFolder.Find().Root, "../artifacts/obj/Game/project.assets.json");
        Dictionary<string, string?> licences = PackageLicence.ReadAll(assets).ToDictionary(one => one.Package, one => one.Text);

        Assert.Empty(licences.Where(one => one.Value is null).Select(one => one.Key));
        Assert.Contains("Sam Lantinga", licences["ppy.SDL3-CS"]);
        Assert.Contains("Apache License", licences["protobuf-net"]);
        Assert.Contains("Microsoft", licences["SkiaSharp"]);
        Assert.DoesNotContain("Microsoft.CodeAnalysis.BannedApiAnalyzers", licences.Keys); // works only while one builds
    }

    [Theory]
    [InlineData("MIT", false, true)]
    [InlineData("MIT", true, false)] // the licence of the way to a foreign library says nothing about the library
    [InlineData("Proprietary", false, false)]
    public void A_package_without_a_text_of_its_own_needs_a_usual_licence(string named, bool hasNative, bool isKnown)
    {
        using FreshFolder folder = new();
        File.WriteAllText(
            Path.Combine(folder.path, "some.nuspec"),
            $"<package><metadata><authors>Ann</authors><license type=\"expression\">{named}</license></metadata></package>"
        );

        string? text = PackageLicence.Read(folder.path, "Some", hasNative).Text;

        Assert.Equal(isKnown, text is not null);
        Assert.True(text is null || text.StartsWith("Copyright (c) Ann"));
    }
}

using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Viruzurive.Engine.Drawing;

/// <summary>
/// One program for what has only a colour, one for every other look and one for fire. All of them write colours that are multiplied by
/// their opacity. So light, glass and whole layers share a draw call. They live as long as the driver, whatever becomes of the screen and
/// its batch.
/// </summary>
internal sealed class ShaderSet
{
    private const string CornerShader = """
        #version 330 core
        layout(location=0) in vec4 place; layout(location=1) in vec4 colour; layout(location=2) in vec4 laidOver; layout(location=3) in vec4 marks;
        uniform vec4 view; uniform vec2 pixel;
        out vec2 uv; out vec4 tint; flat out vec4 flash; flat out vec3 look;
        void main() {
            gl_Position = vec4(place.xy * view.xy + view.zw, 0, 1);
            uv = place.zw * pixel; tint = colour; flash = laidOver;
            look = vec3(marks.x / 255., marks.y, marks.z);
        }
        """;

    // The three parts of "look" say how grey the picture is, whether it is light, and whether the texture's colours are multiplied by their
    // opacity already.
    private const string PixelShader = """
        in vec2 uv; in vec4 tint; flat in vec4 flash; flat in vec3 look;
        out vec4 seen;
        void main() {
            vec4 c = textureLod(t0, uv, 0.);
            vec3 rgb = c.rgb * tint.rgb;
            BURN
            rgb = mix(rgb, vec3(dot(rgb, vec3(.3, .59, .11))), look.x);
            rgb = mix(rgb, flash.rgb * mix(1., c.a, look.z), flash.a);
            seen = vec4(rgb * mix(c.a, 1., look.z), c.a * (1. - look.y)) * tint.a;
        }
        """;

    // The shader for pictures that have nothing but a colour. Nearly all large ones are such, and cost a third less with it.
    private const string PlainShader = """
        in vec2 uv; in vec4 tint;
        out vec4 seen;
        void main() {
            vec4 c = textureLod(t0, uv, 0.) * tint;
            seen = vec4(c.rgb * c.a, c.a);
        }
        """;

    // Two veils of fire that climb at different speeds: where both are bright, flames seem to lick and go out.
    private const string Burning = """
        vec2 at = (gl_FragCoord.xy - origin.xy) * origin.z / textureSize(fire, 0);
        vec3 low = texture(fire, at - vec2(0, flame.x)).rgb, high = texture(fire, at * 1.7 - vec2(.37, flame.x * 1.6)).rgb;
        rgb += low * high * 2. * flame.y;
        """;

    private static readonly ConditionalWeakTable<GL, ShaderSet> built = [];
    private static readonly (Reading Reading, bool IsPlain)[] coldOnes =
    [
        (Reading.Sharp, true),
        (Reading.Mask, true),
        (Reading.Smooth, true),
        (Reading.Sharp, false),
        (Reading.Smooth, false),
        (Reading.Mask, false),
    ];

    private readonly GL gl;
    private (uint Program, int View, int Pixel) plain,
        rich;
    private int warm;
    private (uint Program, int View, int Pixel, int Flame, int Origin) burning;

    private ShaderSet(GL gl)
    {
        this.gl = gl;
    }

    /// <summary>Whether the driver has compiled each program for all that it reads.</summary>
    public bool isWarm => warm == coldOnes.Length;

    public (Reading Reading, bool IsPlain) TakeColdOne() => coldOnes[warm++];

    public static ShaderSet For(GL gl) => built.GetValue(gl, static key => new(key));

    /// <summary>Prepares to draw one texture that burns; the fire is the second texture.</summary>
    /// <param name="pixel">The size of one pixel as a share of the driver's texture.</param>
    public void Use(in Flame flame, Vector4 view, Vector2 pixel)
    {
        if (burning.Program == 0)
        {
            uint program = Link(
                "uniform sampler2D t0, fire; uniform vec2 flame; uniform vec3 origin;\n",
                PixelShader.Replace("BURN", Burning, StringComparison.Ordinal)
            );
            gl.Uniform1(gl.GetUniformLocation(program, "fire"), 1);
            burning = (
                program,
                gl.GetUniformLocation(program, "view"),
                gl.GetUniformLocation(program, "pixel"),
                gl.GetUniformLocation(program, "flame"),
                gl.GetUniformLocation(program, "origin")
            );
        }
        gl.UseProgram(burning.Program);
        gl.Uniform4(burning.View, view);
        gl.Uniform2(burning.Pixel, pixel);
        gl.Uniform3(burning.Origin, flame.Origin.X, flame.Origin.Y, 1 / flame.Scale);
        float climbed = flame.Speed * flame.Seconds;
        // After five climbs both veils of fire are back where they began, so the shader only gets what goes beyond that.
        gl.Uniform2(burning.Flame, climbed - MathF.Floor(climbed / 5) * 5, flame.Intensity);
    }

    /// <param name="isPlain">See <see cref="DrawCall.IsPlain"/>.</param>
    public void Use(Vector4 view, Vector2 pixel, bool isPlain)
    {
        ref (uint Program, int View, int Pixel) wanted = ref isPlain ? ref plain : ref rich;
        if (wanted.Program == 0)
        {
            uint program = Link(
                "uniform sampler2D t0;\n",
                isPlain ? PlainShader : PixelShader.Replace("BURN", "", StringComparison.Ordinal)
            );
            wanted = (program, gl.GetUniformLocation(program, "view"), gl.GetUniformLocation(program, "pixel"));
        }
        gl.UseProgram(wanted.Program);
        gl.Uniform4(wanted.View, view);
        gl.Uniform2(wanted.Pixel, pixel);
    }

    /// <summary>Compiles and links a program, and leaves it in use.</summary>
    private uint Link(string uniforms, string shader)
    {
        uint program = gl.CreateProgram(),
            first = Compile(ShaderType.VertexShader, CornerShader),
            second = Compile(ShaderType.FragmentShader, "#version 330 core\n" + uniforms + shader);
        gl.AttachShader(program, first);
        gl.AttachShader(program, second);
        gl.LinkProgram(program);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"The driver refuses a shader: {gl.GetProgramInfoLog(program)}");
        foreach (uint part in (ReadOnlySpan<uint>)[first, second])
        {
            gl.DetachShader(program, part); // or it would live as long as the program
            gl.DeleteShader(part);
        }
        gl.UseProgram(program);
        return program;
    }

    private uint Compile(ShaderType type, string text)
    {
        uint shader = gl.CreateShader(type);
        gl.ShaderSource(shader, text);
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"The driver refuses a shader: {gl.GetShaderInfoLog(shader)}");
        return shader;
    }
}

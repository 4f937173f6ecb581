using System.Text;

namespace Stage.MonoGame;

/// <summary>
/// Wraps plain GLSL in the file format that the graphics library loads its effects from, since its own compiler runs on
/// one system only. There is one matrix parameter and one texture parameter that stands for all samplers.
/// </summary>
internal sealed class EffectContainer
{
    public const string MatrixName = "ToScreen";

    private readonly BinaryWriter writer;

    private EffectContainer(BinaryWriter writer) => this.writer = writer;

    /// <summary>Every fragment shader, given with its number of textures, becomes a technique of its own.</summary>
    public static byte[] Build(string vertexShader, string[] attributes, IReadOnlyList<(string Code, int Textures)> fragmentShaders)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream, Encoding.UTF8);
        new EffectContainer(writer).Write(vertexShader, attributes, fragmentShaders);
        writer.Flush();
        return stream.ToArray();
    }

    private void Write(string vertexShader, string[] attributes, IReadOnlyList<(string Code, int Textures)> fragmentShaders)
    {
        Mark();
        writer.Write((byte)11);
        writer.Write((byte)0);
        writer.Write(Key(vertexShader, fragmentShaders));

        writer.Write(1);
        writer.Write("vs_uniforms_vec4");
        writer.Write((short)64);
        writer.Write(1);
        writer.Write(0);
        writer.Write((short)0);

        writer.Write(fragmentShaders.Count + 1);
        WriteVertexShader(vertexShader, attributes);
        foreach (var (code, textures) in fragmentShaders) WriteFragmentShader(code, textures);

        writer.Write(2);
        WriteParameter(kind: 2, type: 3, MatrixName, rows: 4);
        writer.Write(new byte[64]);
        WriteParameter(kind: 3, type: 7, "Picture", rows: 0);

        writer.Write(fragmentShaders.Count);
        for (var i = 0; i < fragmentShaders.Count; i++) WriteTechnique(i);
        Mark();
    }

    private void Mark() => writer.Write("MGFX"u8);

    /// <summary>The library shares effects of one key.</summary>
    private static int Key(string vertexShader, IReadOnlyList<(string Code, int Textures)> fragmentShaders)
    {
        var key = 17;
        foreach (var letter in vertexShader.Concat(fragmentShaders.SelectMany(shader => shader.Code))) key = unchecked((key * 31) + letter);
        return key;
    }

    private void WriteVertexShader(string code, string[] attributes)
    {
        WriteCode(isVertexShader: true, code);
        writer.Write((byte)0);
        writer.Write((byte)1);
        writer.Write((byte)0);
        writer.Write((byte)attributes.Length);
        foreach (var attribute in attributes)
        {
            var parts = attribute.Split(' ');
            writer.Write(parts[0]);
            writer.Write(byte.Parse(parts[1]));
            writer.Write(byte.Parse(parts[2]));
            writer.Write((short)0);
        }
    }

    private void WriteFragmentShader(string code, int textures)
    {
        WriteCode(isVertexShader: false, code);
        writer.Write((byte)textures);
        for (var i = 0; i < textures; i++)
        {
            writer.Write((byte)0);
            writer.Write((byte)i);
            writer.Write((byte)i);
            writer.Write(false);
            writer.Write($"ps_s{i}");
            writer.Write((byte)1);
        }

        writer.Write((byte)0);
        writer.Write((byte)0);
    }

    private void WriteCode(bool isVertexShader, string code)
    {
        var bytes = Encoding.ASCII.GetBytes(code);
        writer.Write(isVertexShader);
        writer.Write("");
        writer.Write("main");
        writer.Write(bytes.Length);
        writer.Write(bytes);
    }

    private void WriteParameter(byte kind, byte type, string name, byte rows)
    {
        writer.Write(kind);
        writer.Write(type);
        writer.Write(name);
        writer.Write("");
        writer.Write(0);
        writer.Write(rows);
        writer.Write(rows);
        writer.Write(0);
        writer.Write(0);
    }

    private void WriteTechnique(int number)
    {
        writer.Write(number.ToString());
        writer.Write(0);
        writer.Write(1);
        writer.Write("");
        writer.Write(0);
        writer.Write(0);
        writer.Write(number + 1);
        writer.Write(false);
        writer.Write(false);
        writer.Write(false);
    }
}

/*
 * Draws one row for each greeting, with the same string twice: on the left as a title with weight,
 * outline and shadow, on the right as a plain white label.
 */
namespace orvel.game;

/// <summary>The same words in many scripts: our own letters beside those of the system.</summary>
public sealed class ScriptsDemo : Demo
{
    private static readonly string[] Greetings =
    [
        "Welcome home! 7 stars", "Willkommen zu Hause! 7 Sterne", "С возвращением домой! 7 звёзд", "Eve hoş geldin! 7 yıldız",
        "مرحبًا بعودتك إلى البيت! 7 نجوم", "欢迎回家！获得7颗星星", "おかえりなさい！星を7つゲット", "집에 온 걸 환영해요! 별 7개",
    ];

    public override void Build()
    {
        var canvas = new SceneObject("UI");
        canvas.AddComponent<Canvas>();
        for (var i = 0; i < Greetings.Length; i++)
        {
            // Rows go down from 450 in steps of 128, so the eighth lies at 450 - 7 * 128 = -446.
            var title = canvas.AddLabel("title", Greetings[i], -480, 450 - (i * 128), 880, 80, 62);
            title.Weight = 14;
            title.Fits = true;
            title.Color = Color.Hex("#fff6df");
            title.Outline = new(Color.Hex("#5d1f74"));
            title.Shadow = new(Color.Hex("#3a1046"), new(0, -5));
            canvas.AddLabel("text", Greetings[i], 480, 450 - (i * 128), 900, 120, 44).Color = Color.White;
        }
    }
}

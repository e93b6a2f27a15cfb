// Pours a picture in from below. "poured" is how much of it lies there, "area" its rectangle on the page.
uniform vec4 poured;
uniform vec4 area;

vec4 shade(vec2 uv, vec4 tint) {
  vec2 place = (uv - area.xy) / area.zw;
  float ripple = 0.05 * sin(place.x * 14.0 + poured.x * 9.0) + 0.03 * sin(place.x * 31.0);
  float level = 1.12 - poured.x * 1.24 + ripple;
  return pixel(uv) * tint * smoothstep(level - 0.04, level + 0.04, place.y);
}
